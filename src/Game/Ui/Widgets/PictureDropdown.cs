namespace HV;

/// <summary>A drop-down with a picture beside each option. An option without one has none.</summary>
public sealed class PictureDropdown : Dropdown
{
    /// <summary>Beside the chosen option; its object is switched off when there is no picture.</summary>
    public Image picture = null!;

    /// <summary>What else turns dark on the light plate of the open list.</summary>
    public List<Graphic> inked = [];

    private static readonly Color Ink = Color.Parse("0A1223");
    private Color[]? plain;

    public Func<int, Sprite?> PictureOf { get; set; } = static _ => null;

    /// <summary>Shows other options without telling anybody.</summary>
    public void Show(IEnumerable<string> texts, int chosen)
    {
        options = [.. texts];
        SetQuiet(chosen);
        ShowPicture(picture, chosen);
    }

    public override void OnPointerClick(Pointer p)
    {
        base.OnPointerClick(p);
        if (list is not { Active: true } || list.GetInChildren<ScrollView>() is not { } view) return;
        for (var i = 0; i < options.Count; i++) ShowPicture(view.content.Owner.Children[i].Find("icon")!.Get<Image>()!, i);
        view.Owner.Get<ScrollViewNevigation>()?.NevigateImmed(view.content.Owner.Children[value].Rect);
    }

    protected override void Update()
    {
        var open = list is { ActiveSelf: true };
        if (open == (plain != null)) return;
        var colors = plain ?? [.. inked.Select(static _ => Ink)];
        plain = open ? [.. inked.Select(static graphic => graphic.color)] : null;
        for (var i = 0; i < inked.Count; i++) inked[i].color = colors[i];
    }

    private void ShowPicture(Image image, int option)
    {
        image.sprite = PictureOf(option);
        image.Owner.SetActive(image.sprite != null);
    }
}
