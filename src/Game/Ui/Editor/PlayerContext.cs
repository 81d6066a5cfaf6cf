/*
 * Lists one team's players with name, photo, position and shirt number. Select sets the team
 * together with the match manager, which decides where numbers are kept: on the player in a master
 * league, otherwise in the squad entry found by team and player id. A typed number passes through
 * Renumber and TakeNumber, and the field is then filled again from NumberOf, so it shows what is
 * stored.
 */
namespace HV;

/// <summary>The editor's page of a team's players.</summary>
internal sealed class PlayerContext : ContextUpdater
{
    private const int NumberDigits = 2;

    private List<ClubPlayer> datas = [];
    private IMatchManager? matchManager;

    public PlayerContext(Win_Editor win, EditorPage root, Toggle toggle) : base(win, root, toggle) => Select(GetLastTeam(), matchManager: null);

    /// <summary>A master league keeps its shirt numbers itself.</summary>
    private bool IsMasterLeague => matchManager?.RegionalLeague is { IsMasterLeague: true };

    public override void Updater() => UpdateList(datas, updateItem);

    public void Select(TeamsData team, IMatchManager? matchManager)
    {
        this.matchManager = matchManager;
        datas = [.. team.Players];
        root.eventName.text = team.RealName;
        UpdateFromTop();
    }

    /// <summary>
    /// A player without a squad entry has no number to reset; OfType drops that null.
    /// </summary>
    protected override IEnumerable<EditableData> Listed() =>
        datas.SelectMany(static player => (EditableData?[])[player.name, player.PlayerIcon, SquadNumber(player)]).OfType<EditableData>();

    /// <summary>
    /// The match manager is handed on, so another team chosen here follows the same numbering rule.
    /// </summary>
    protected override WindowBase FillChooser() =>
        win.win_CommonChooseTeam.Fill(team => Select(team, matchManager), Win_CommonChooseEvent.GetAllEvents());

    private static EditableCoatNumber? SquadNumber(ClubPlayer player) => ClubPlayerDataConfigs.GetConfigById(player.TeamId, player.id)?.coatNumberValue;

    private void updateItem(EditorItem item, ClubPlayer player)
    {
        // the user's edits go by id, and every career counts its generated players from the same one
        HandleEditableText(item.NameBg!, player.name, "player", player.IsGenerated ? player.Rename : null);
        GUIPlayer.UpdatePositionUI(player, item.pos!, isStarter: false);
        HandlePicture(item, "edit_player_icon", EditedTextures.Portraits.Room, player.PlayerIcon.Save, () => ShowPhoto(item, player));
        item.address.btn_editor!.interactable = !player.IsGenerated;
        item.coatNum!.Bind(NumberOf(player), NumberDigits, text => Renumber(player, text, item.coatNum.field));
        // The number can be edited only where it has a place to be stored: a master league, or an
        // existing squad entry.
        item.coatNum.field.interactable = item.coatNum.btn_editor!.interactable = IsMasterLeague || SquadNumber(player) != null;
    }

    private static void ShowPhoto(EditorItem item, ClubPlayer player)
    {
        var photo = item.photo!;
        // Rows are reused, so the previous player's photo must go; the null also tells the
        // callback that no picture has arrived yet.
        photo.texture = null;
        player.PlayerIcon.MakeImage((texture, part) =>
        {
            // a portrait that is still being made must not cover a photo that came meanwhile
            if (photo.Alive() && item.Shown == player && photo.texture == null) (photo.texture, photo.uvRect) = (texture, part);
        });
    }

    private string NumberOf(ClubPlayer player)
    {
        if (!IsMasterLeague) return SquadNumber(player)?.Value ?? "";
        // one who has never changed clubs wears the number of the squad table
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out var number);
        // Parsing and printing again gives the number without leading zeros, the form TakeNumber
        // compares with.
        return $"{IntUS.Parse(number)}";
    }

    private void Renumber(ClubPlayer player, string text, InputField field)
    {
        var changed = text != NumberOf(player);
        LogEdit("edit_name_coatNum", changed);
        // An unchanged text is not checked at all. A refused one is marked, and the next line puts
        // the old number back.
        field.refused = changed && !TakeNumber(player, text);
        field.text = NumberOf(player);
    }

    /// <summary>Only 1 to 99, and none that a team-mate wears.</summary>
    private bool TakeNumber(ClubPlayer player, string text)
    {
        // The empty text needs its own test because All holds for it. The upper bound of 99 comes
        // from the field's limit of two digits.
        if (text.Length == 0 || !text.All(char.IsAsciiDigit) || IntUS.Parse(text) is not (> 0 and var number)) return false;
        if (IsMasterLeague) text = $"{number}";
        if (datas.Exists(other => other.id != player.id && NumberOf(other) == text))
        {
            Win_Confirm.Tell("edit_number_tip");
            return false;
        }
        // Outside a master league an edit is kept only while it differs from the squad's own
        // number: with an original of 9, typing 10 stores an edit and typing 9 again removes it.
        if (IsMasterLeague) player.CoatNum = number;
        else if (SquadNumber(player) is { } own && own.OrgValue != text) own.Value = text;
        else SquadNumber(player)?.Reset();
        return true;
    }
}
