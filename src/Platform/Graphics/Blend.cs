namespace Platform;

/// <summary>How new colours meet those below.</summary>
public enum Blend
{
    /// <summary>The new colour and its alpha as they are.</summary>
    Replace,

    /// <summary>By the new colour's alpha; what was solid stays solid.</summary>
    Over,

    /// <summary>Light on light.</summary>
    Add,
}
