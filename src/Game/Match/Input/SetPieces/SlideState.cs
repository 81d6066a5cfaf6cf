namespace HV;

/// <summary>What the finger on the pitch does at a set piece.</summary>
internal abstract class SlideState(SlideInput input)
{
    protected SlideInput Input { get; } = input;

    public virtual void Enter() { }

    /// <summary>Answers the state of the next frame.</summary>
    public abstract SlideState Update();

    public virtual void Leave() { }
}
