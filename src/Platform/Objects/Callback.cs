namespace Platform;

/// <summary>The callbacks that a type of component overrides; only those are called.</summary>
[Flags]
internal enum Callback
{
    None = 0,
    FixedUpdate = 1, Update = 2, LateUpdate = 4, Start = 8,
    OnPostRender = 16, OnRenderImage = 32, OnAnimatorMove = 64, OnAnimatorIk = 128,
    OnVisible = 256, OnInvisible = 512, OnRectChanged = 1024, OnPause = 2048, OnQuit = 4096,
    OnParentChanging = 8192, OnParentChanged = 16384, OnCanvasChanged = 32768,
    Awake = 65536, OnEnable = 131072, OnDisable = 262144, OnDestroy = 524288,
}
