namespace Platform;

/// <summary>
/// Plays clips on its object; a state is the clip of that name. Switched off, it writes nothing.
/// An object with OnAnimatorMove moves itself by what the clip goes.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>The object moves as the clip does.</summary>
    public bool rootMotion { get; set; } = true;

    /// <summary>The first one plays by itself.</summary>
    public AnimationClip[] clips { get; set; } = [];

    /// <param name="normalized">Where to begin, as a part of the clip.</param>
    public void Play(string state, int layer = 0, float normalized = 0) { }

    /// <summary>Goes over to a state within a part of that state's length.</summary>
    public void CrossFade(string state, float partOfTarget, int layer = 0, float offset = 0) { }

    public void CrossFadeSeconds(string state, float seconds, int layer = 0, float offsetSeconds = 0) { }

    /// <summary>During a fade still the old state.</summary>
    public StateInfo Current(int layer = 0) => default;

    public bool InTransition(int layer = 0) => false;

    /// <summary>The clips that are seen now: two during a fade.</summary>
    public IReadOnlyList<AnimationClip> Playing(int layer = 0) => [];

    /// <summary>"mirror" swaps left and right.</summary>
    public void SetBool(string name, bool value) { }

    /// <summary>The object of a bone of the human body by its number from 0 to 54; null when the model lacks it.</summary>
    public SceneObject? Bone(int humanoidId) => null;

    /// <summary>Turns the head to a point. Like the next two only within OnAnimatorIk.</summary>
    public void LookAt(Vector3 point, float weight) { }

    /// <summary>Brings a hand to a place and turns it, each as far as its weight says.</summary>
    public void Hand(bool left, Vector3 point, Quaternion rotation, float pointWeight, float rotationWeight) { }

    public void SetBone(int humanoidId, Quaternion local) { }
}
