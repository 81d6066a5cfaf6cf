namespace HV;

/// <summary>A drop-down with a picture beside each option. An option without one has none.</summary>
public sealed class PictureDropdown : Dropdown
{
    private static readonly Color Ink = Color.Parse("0A1223");

    // what the inked parts look like while the list is closed
    private Color[]? plain;

    /// <summary>Beside the chosen option; its object is switched off when there is no picture.</summary>
    public Image picture = null!;

    /// <summary>Stands there while the chosen option has no picture.</summary>
    public SceneObject sign = null!;

    /// <summary>What else turns dark on the light plate of the open list.</summary>
    public List<Graphic> inked = [];

    public Func<int, Sprite?> PictureOf { get; set; } = static _ => null;

    /// <summary>The pictures are white and turn dark on light plates.</summary>
    public bool PlainPictures { get; set; }

    /// <summary>Shows other options without telling anybody.</summary>
    public void Show(IEnumerable<string> texts, int chosen)
    {
        options = [.. texts];
        SetQuiet(chosen);
        ShowPicture(picture, chosen, onPlate: false);
        sign.SetActive(picture.sprite == null);
    }

    public override void OnPointerClick(Pointer p)
    {
        base.OnPointerClick(p);
        if (list is not { Active: true } || list.GetInChildren<ScrollView>() is not { } view) return;
        for (var i = 0; i < options.Count; i++) ShowPicture(view.content.Owner.Children[i].Find("icon")!.Get<Image>()!, i, onPlate: i == value);
        view.Owner.Get<ScrollViewNevigation>()?.NevigateImmed(view.content.Owner.Children[value].Rect);
    }

    protected override void Update()
    {
        var open = list is { ActiveSelf: true };
        if (open == (plain != null)) return;
        var colors = plain ?? [.. inked.Select(static _ => Ink)];
        plain = open ? [.. inked.Select(static graphic => graphic.color)] : null;
        for (var i = 0; i < inked.Count; i++) inked[i].color = colors[i];
        ShowPicture(picture, value, open);
    }

    private void ShowPicture(Image image, int option, bool onPlate)
    {
        image.sprite = PictureOf(option);
        image.color = onPlate && PlainPictures ? Ink : Color.White;
        image.Owner.SetActive(image.sprite != null);
    }
}
