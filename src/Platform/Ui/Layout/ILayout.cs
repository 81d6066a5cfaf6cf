namespace Platform;

/// <summary>A component that sets sizes or places. Axis 0 is the width, 1 the height.</summary>
internal interface ILayout
{
    SceneObject Owner { get; }

    /// <summary>Grows from the outside in.</summary>
    int Depth { get; set; }

    /// <summary>Finds the size that this object prefers; everything below has done so already.</summary>
    void Measure(int axis);

    /// <summary>Sets sizes and places; everything above has done so already.</summary>
    void Arrange(int axis);
}
