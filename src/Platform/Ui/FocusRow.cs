namespace Platform;

/// <summary>A row of settings. It has the focus as a whole and hands left and right to the controls in it.</summary>
public sealed class FocusRow : Selectable, IPointerClick
{
    /// <summary>Clicked by left.</summary>
    public Selectable? less;

    /// <summary>Clicked by right, and by Enter.</summary>
    public Selectable? more;

    /// <summary>Enter leaves the value as it is: pressed again and again, it would lead to the upper end.</summary>
    public bool isScale;

    /// <summary>Moved by left and right.</summary>
    public Slider? slider;

    /// <summary>Only keys click a row; with two toggles they choose the other one.</summary>
    public void OnPointerClick(Pointer p)
    {
        if (p.Id < 0 && !isScale) FocusKeys.Click(more is Toggle { isOn: true } ? less : more);
    }

    /// <summary>The arrows beside a value light up too: their child "lit".</summary>
    protected internal override void ShowFocus(bool on)
    {
        base.ShowFocus(on);
        less?.Owner.Find("lit")?.SetActive(on);
        more?.Owner.Find("lit")?.SetActive(on);
    }

    protected internal override bool OnArrow(Vector2 direction)
    {
        if (direction.X == 0) return false;
        if (slider.Alive()) return slider.OnArrow(direction);
        FocusKeys.Click(direction.X < 0 ? less : more);
        return less != null || more != null;
    }
}
