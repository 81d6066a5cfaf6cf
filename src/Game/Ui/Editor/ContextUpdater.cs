namespace HV;

/// <summary>A page of the data editor: fills its items and binds their fields to the values that they edit.</summary>
internal abstract class ContextUpdater
{
    private const string CompetitionTag = "Competition";
    private const int LongestCompetitionName = 28, LongestName = 20;

    protected ContextUpdater(Win_Editor win, EditorPage root, Toggle toggle)
    {
        this.win = win;
        this.root = root;
        root.ShowFolded(fold);
        root.btn_choseEvent.onClick.Add(Unfold);
        toggle.onChange.Add(Show);
    }

    /// <summary>Its chooser is closed.</summary>
    public bool fold { get; private set; } = true;

    protected Win_Editor win { get; }
    protected EditorPage root { get; }

    /// <summary>Draws the list anew.</summary>
    public abstract void Updater();

    /// <summary>Takes back the user's edits of all that is listed.</summary>
    public void Reset()
    {
        foreach (var value in Listed()) value.Reset();
        Updater();
    }

    public void Show(bool on)
    {
        root.Owner.SetActive(on);
        Fold();
        if (!on) return;
        Updater();
        win.currentPage = this;
    }

    public void Fold()
    {
        if (!fold) Focus.Current = root.btn_choseEvent;
        SetFold(true);
        win.win_CommonChooseEvent.Owner.SetActive(false);
        win.win_CommonChooseTeam.Owner.SetActive(false);
    }

    /// <summary>The league of the career that was played last, else the usual one.</summary>
    protected static LeagueProto GetLastEvent() =>
        UserTeamArchives.LastPlayed == Srv.GameMode.League && RegionalLeagueManager.Instance.LastPlayed?.GetCurrentFixtureList() is { } level
            ? level.league.leagueProto
            : LeagueManager.Instance.EPL;

    protected static TeamsData GetLastTeam() => TeamDataManager.CommonTeamMatnager.Team(GetLastEvent().teams[0]);

    /// <summary>All values that the page's items edit.</summary>
    protected abstract IEnumerable<EditableData> Listed();

    /// <summary>Fills the page's chooser and answers with it; null for a page that has none.</summary>
    protected virtual WindowBase? FillChooser() => null;

    /// <summary>Shows what a chooser has led to, from its beginning.</summary>
    protected void UpdateFromTop()
    {
        root.Content.Rect.AnchoredPosition = Vector2.Zero;
        if (root.Owner.ActiveSelf) Updater();
    }

    protected void UpdateList<T>(IReadOnlyList<T> datas, Action<EditorItem, T> updateItem) => ListRows.Fill<EditorItem, T>(root.Content, datas, (item, data) =>
    {
        item.Shown = data;
        updateItem(item, data);
    });

    /// <summary>Binds a name. Only a text that differs from what the field showed is stored.</summary>
    /// <param name="rename">Stores it elsewhere than among the user's edits.</param>
    protected static void HandleEditableText(EditorField input, EditableName name, string tag, Action<string>? rename = null)
    {
        // only a competition's own name is the id of a text
        var isCompetition = tag == CompetitionTag;
        input.Bind(Shown(), isCompetition ? LongestCompetitionName : LongestName, entered =>
        {
            var text = entered.Trim();
            var changed = text != Shown().Trim();
            LogEdit($"edit_name_{tag}", changed);
            if (changed) (rename ?? Store)(text);
            input.field.text = Shown();
        });

        string Original() => isCompetition ? StringLoader.Instance.GetString(name.OrgValue) : name.OrgValue;
        string Shown() => name.isCustomName ? name.Value : Original();

        void Store(string text)
        {
            if (text == "" || text == name.OrgValue || text == Original()) name.Reset();
            else name.Value = text;
        }
    }

    protected static void LogEdit(string name, bool changed)
    {
        EventLog.LogEvent(name, "state", 0);
        if (changed) EventLog.LogEvent(name, "state", 1);
    }

    /// <summary>Draws an item's picture, and again when the user has given the address of another one.</summary>
    protected void HandlePicture(EditorItem item, string logName, PictureRoom room, Action<byte[], Texture2D> save, Action draw)
    {
        var field = item.address.field;
        var shown = item.Shown;
        var tried = "";
        Draw();
        field.Owner.SetActive(false);
        item.address.Bind("", limit: 0, address =>
        {
            // who clicks elsewhere means the address too, but not once more the one that failed
            var fetches = !string.IsNullOrWhiteSpace(address) && (field.Entered || address != tried);
            tried = address;
            if (Focus.Current == field) Focus.Current = item.address.btn_editor;
            field.Owner.SetActive(false);
            if (fetches) Download(address.Trim(), logName, room, save, Arrived);
        });

        void Draw()
        {
            draw();
            item.KeepButtonFree();
        }

        void Arrived(bool ok, bool told)
        {
            if (item.Shown != shown) return;
            if (ok) Draw();
            if (field.IsTyping) return;
            // an address that failed is shown again, to be corrected
            field.refused = !ok;
            field.Owner.SetActive(!ok);
            if (ok) (field.text, tried) = ("", "");
            else if (!told) ViewManager.Instance.OpenCover(WindowID.Win_Tips, "picture_failed");
        }
    }

    private void Download(string address, string logName, PictureRoom room, Action<byte[], Texture2D> save, Action<bool, bool> arrived)
    {
        win.ShowLoading(true);
        EventLog.LogEvent(logName, "state", 0);
        win.Run(Util.LoadImageFromUrl(address, (ok, bytes, texture) =>
        {
            win.ShowLoading(false);
            if (ok)
            {
                EventLog.LogEvent(logName, "state", 1);
                save(bytes!, texture!);
            }
            var isDamaged = !ok && texture != null;
            if (isDamaged) Win_Confirm.Tell(SaveTroubleDialog.PictureRefused);
            arrived(ok, isDamaged);
        }, room));
    }

    private void Unfold()
    {
        if (!fold) Fold();
        else if (FillChooser() is { } chooser)
        {
            SetFold(false);
            chooser.Owner.SetActive(true);
            // the keys find the chooser's first entry, as all else rests
            Focus.Current = null;
        }
    }

    private void SetFold(bool folded)
    {
        fold = folded;
        root.ShowFolded(folded);
        win.pages.interactable = folded;
    }
}
