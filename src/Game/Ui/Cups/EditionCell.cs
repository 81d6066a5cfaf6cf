/*
 * A selectable cell for one cup edition. Show sets the featured or plain look, fills in the first
 * host if there is one, and ties the toggle to the caller's choice.
 */
namespace HV;

/// <summary>One edition of a cup: its year and its host.</summary>
public sealed class EditionCell : Component
{
    private static readonly Color Chosen = new(.094f, .21f, .73f);

    public Toggle toggle = null!;
    public Label year = null!;
    public SceneObject highlight = null!, plate = null!, host = null!;
    public Image ground = null!, flag = null!, continent = null!;

    public void Show(FACupGroupsData edition, bool isFeatured, Action choose)
    {
        year.text = $"{edition.id}";
        year.color = isFeatured ? Color.White : Color.Black;
        highlight.SetActive(isFeatured);
        plate.SetActive(!isFeatured);
        ground.Enabled = isFeatured;
        ground.sprite = GUICommonListItem.GetSpriteFromCache("chooseYear_2022");
        host.SetActive(edition.Host is [_, ..]);
        if (edition.Host is [var first, ..]) ShowHost(first);
        // Drops the listeners of an earlier Show, which would otherwise still run their own
        // choice.
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            // The toggle also reports being switched off, which must only recolour the year and
            // not choose.
            if (on) choose();
            year.color = on ? Chosen : Color.Black;
        });
    }

    private void ShowHost(string name)
    {
        // A name found among the national icons shows as a flag; otherwise the same name is looked
        // up as a continent picture, and just one of the two images is active.
        flag.sprite = ResourcesManager.Instance.GetSpriteAtlas(Const.NationIcons)?.Get(name);
        flag.Owner.SetActive(flag.sprite != null);
        continent.Owner.SetActive(flag.sprite == null);
        if (flag.sprite == null) continent.sprite = GUICommonListItem.GetSpriteFromCache(name);
    }
}
