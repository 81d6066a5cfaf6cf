/*
 * Lists leagues and cups in one list and ties each row's name and logo to the competition's
 * editable values. The list is built once with the page; drawing and resetting both work from it.
 */
namespace HV;

/// <summary>The editor's page of all competitions.</summary>
internal sealed class EventUpdater(Win_Editor win, EditorPage root, Toggle toggle) : ContextUpdater(win, root, toggle)
{
    /// <summary>
    /// Where several leagues share an id, or several cups a type, only the first gets a row.
    /// </summary>
    private readonly List<object> datas =
    [
        .. LeagueManager.Instance.AllProtos.DistinctBy(static league => league.id),
        .. FACupManager.Instance.AllRules.DistinctBy(static cup => cup.type),
    ];

    public override void Updater() => UpdateList(datas, updateItem);

    protected override IEnumerable<EditableData> Listed() => [.. datas.Select(EditorEvents.NameOf), .. datas.Select(EditorEvents.LogoOf)];

    private void updateItem(EditorItem item, object competition)
    {
        var logo = EditorEvents.LogoOf(competition);
        HandlePicture(item, "edit_logo_Competition", EditedTextures.Badges.Room, logo.Save,
            () => logo.MakeImage(picture => FACupManager.MakeCupLogo(item.icon!, picture, item.Room.Height)));
        HandleEditableText(item.NameBg!, EditorEvents.NameOf(competition), "Competition");
    }
}
