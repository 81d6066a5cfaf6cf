namespace HV;

/// <summary>A row of steps between two arrows; all steps up to the chosen one are lit.</summary>
public sealed class GUIDifficultySetting : Component
{
    /// <summary>Its children are the steps, each with its mark at ball/Selected.</summary>
    public SceneObject list = null!;

    public Button left = null!, right = null!;

    private int idx;
    private Action<int>? OnValueChange;

    /// <summary>Shows the first value without reporting it to <paramref name="onChange"/>.</summary>
    public void Initialized(int start, Action<int>? onChange)
    {
        idx = start;
        Step(0);
        OnValueChange = onChange;
        Bind(left, -1);
        Bind(right, 1);
    }

    public void Step(int step)
    {
        idx = Math.Max(0, Math.Min(idx + step, list.Children.Count - 1));
        UpdateList();
        OnValueChange?.Invoke(idx);
    }

    public void UpdateList()
    {
        for (var i = 0; i < list.Children.Count; i++) list.Children[i].Find("ball/Selected")!.SetActive(idx >= i);
    }

    public int GetCurrentValue() => idx;

    private void Bind(Button arrow, int step)
    {
        arrow.onClick.Clear();
        arrow.onClick.Add(() => Step(step));
    }
}
