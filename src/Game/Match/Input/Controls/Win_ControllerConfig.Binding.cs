/*
 * Lets the user give a function another key. OnKeyBind marks the chosen row and starts a countdown
 * of five seconds, OnUpdate waits for a key, and TakeKey hands it to Bind. A taken key, Escape or
 * the end of the time brings mappingDelay to 0 or below, and EndBinding then puts the row, the
 * closer and the focus back. A binding is under way exactly while mappingButton is set.
 */
using EngineMessages;

namespace HV;

public sealed partial class Win_ControllerConfig
{
    private const float BindingSeconds = 5, RestingAlpha = .7333f;
    private const string Twinkle = "Assets/GameData/UI/Animation/twinkle.anim";

    private static readonly Color Resting = Styles.ParseColor("white 11%");
    private static readonly int[] Candidates =
        [.. Range('a', 'z'), .. Range(Keys.RightShift, Keys.AltGr), Keys.Space, .. Range(Keys.Up, Keys.Left), .. Range(Keys.Pad, Keys.Pad + 19)];

    private InputFunction mappingFunction;
    private float mappingDelay;
    private Button? mappingButton;
    /// <summary>
    /// Set only if the closer was enabled when the binding began, so that EndBinding doesn't enable
    /// one that was off before.
    /// </summary>
    private WindowCloseSelf? _disableCloseOnBinding;

    /// <summary>The next key that is pressed within some seconds gets the function.</summary>
    public void OnKeyBind(Button button, InputFunction function)
    {
        // An earlier binding must end first: its closer is still disabled, would be stored as null
        // here and not be enabled again at the end.
        EndBinding();
        (mappingFunction, mappingDelay, mappingButton) = (function, BindingSeconds, button);
        // the back key may be meant for the function
        _disableCloseOnBinding = Get<WindowCloseSelf>() is { Enabled: true } closer ? closer : null;
        if (_disableCloseOnBinding != null) _disableCloseOnBinding.Enabled = false;
        Focus.Blocked = true;
        Log.Info($"mapping {function}");
        Tint(button, Color.White);
        var animator = button.Owner.AddComponentNotExist<Animator>();
        animator.clips = [ResourcesManager.Instance.Load<AnimationClip>(Twinkle)!];
        animator.Enabled = true;
        animator.Play("twinkle");
    }

    public override void OnUpdate(float deltaTime)
    {
        if (mappingButton == null) return;
        // With steps of .02 s the first update leaves 4.98, which isn't below 4.97, and takes no
        // key; the second leaves 4.96 and may.
        mappingDelay -= deltaTime;
        // the press that chose the button is over
        if (mappingDelay < BindingSeconds - deltaTime * 1.5f && Input.AnyKeyDown) TakeKey();
        if (Input.KeyDown(Keys.Escape))
        {
            // the window stays open
            Input.State.UseAll();
            mappingDelay = 0;
        }
        if (mappingDelay <= 0) EndBinding();
    }

    /// <summary>
    /// A key outside Candidates binds nothing and leaves the countdown as it is.
    /// </summary>
    private void TakeKey()
    {
        Log.Info("mapping on key down");
        foreach (var key in Candidates)
        {
            if (!Input.KeyDown(key)) continue;
            Bind(mappingFunction, key);
            Log.Info($"mapping get key {key} {mappingFunction}");
            mappingDelay = 0;
        }
        // E and Q would also turn the pages
        if (mappingDelay == 0) Input.State.UseAll();
    }

    private void EndBinding()
    {
        if (mappingButton == null) return;
        // the same row may be chosen again within this frame
        mappingButton.Get<Animator>()!.Enabled = false;
        mappingButton.Get<Image>()!.color = Color.White with { A = RestingAlpha };
        Tint(mappingButton, Resting);
        mappingButton = null;
        if (_disableCloseOnBinding.Alive()) _disableCloseOnBinding.Enabled = true;
        Focus.Blocked = false;
        ShowKeys();
    }

    private static void Tint(Button row, Color color)
    {
        var ground = row.Get<CutRect>()!;
        ground.top = ground.bottom = color;
    }

    /// <summary>
    /// Both ends count: 'a' to 'z' gives 122 - 97 + 1 = 26 keys.
    /// </summary>
    private static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);
}
