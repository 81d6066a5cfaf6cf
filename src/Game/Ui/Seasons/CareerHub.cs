namespace HV;

/// <summary>The home window of a career: today's fixture, the days around it, and the way to the match or to the next match day.</summary>
public abstract class CareerHub : WindowBase, IShowsEdits
{
    private const float ShortestStep = .016f, LongestStep = .2f, SlideSeconds = .15f, CellGap = 5;

    public DayPanel day = null!;

    /// <summary>Holds the day cells. Its parent shows one page of them.</summary>
    public SceneObject scheduleList = null!;

    public Button btnStartSchedule = null!, BtnPlay = null!, btn_back = null!;

    /// <summary>Tells where <see cref="btnStartSchedule"/> leads.</summary>
    public StringID wayOn = null!;

    /// <summary>Shown while the days pass; the hub then takes no input.</summary>
    public SceneObject mask = null!;

    private BannerHelper bannerHelper;

    /// <summary>The last step of the run that is under way.</summary>
    private Action? arrive;

    public FixtureListData FixtureListData { get; private set; } = null!;

    /// <summary>The fixture of the career's current day, also while earlier days are still shown.</summary>
    public CupMatchBase nextMatch { get; private set; } = null!;

    protected IdleVideoChecker? IdleVideoChecker { get; set; }
    protected RegionalLeague Career => FixtureListData.seasonInfo;
    protected virtual bool ShowsBanner => true;

    /// <summary>The days that the strip shows at once.</summary>
    protected abstract int PageSize { get; }

    /// <param name="parameter">The user's fixture of the current day.</param>
    public override void OnOpen(object? parameter)
    {
        nextMatch = (CupMatchBase)parameter!;
        var career = nextMatch.MatchManager.RegionalLeague!;
        FixtureListData = career.GetCurrentFixtureList()!;
        bannerHelper.CheckBannerStatus(ShowsBanner);
        UserTeamArchives.LastPlayed = Srv.GameMode.League;
        RegionalLeagueManager.Instance.LastPlayed = career;
        InitButton();
        ShowDay(FixtureListData.GetCurrentDay()!);
    }

    public override void OnClose()
    {
        bannerHelper.OnLeave();
        base.OnClose();
    }

    public virtual void ShowEdits()
    {
        // a hub whose season is over only waits to be replaced
        if (!mask.ActiveSelf) ShowDay(FixtureListData.GetCurrentDay()!);
    }

    public virtual void UpdateCurrentDay(Schedule schedule)
    {
        if (FixtureListData.GetMatchBySchedule(schedule) is not { } match) return;
        day.Show(schedule, match, GetMatchTimeStr(schedule, match));
        BtnPlay.Owner.SetActive(!match.isFinished);
        btnStartSchedule.Owner.SetActive(match.isFinished);
        wayOn.SetString(!FixtureListData.IsLastMatchDay ? "next_day" : Career.financialManager is { SalaryPaid: false } ? "pay_day" : "season_end");
    }

    public void UpdateScheduleList(List<Schedule> datas, Schedule current) =>
        ListRows.Fill<DayCell, Schedule>(scheduleList, datas, (cell, entry) => cell.Show(FixtureListData, entry, isCurrent: entry == current));

    public abstract string GetMatchTimeStr(Schedule schedule, CupMatchBase match);

    /// <summary>Goes on to the next fixture at once, and then shows the days between as they pass.</summary>
    public void ToNextSchedule()
    {
        if (mask.ActiveSelf) return;
        ShowMask(shown: true);
        var old = FixtureListData.GetCurrentDay()!;
        var year = Career.SeasonYear;
        var reached = FixtureListData.UpdateToNextMatchSchedule();
        // the windows of the season's end lead to a new hub
        if (Career.SeasonYear != year) return;
        if (reached == null)
        {
            OnFixturesOver();
            return;
        }
        nextMatch = FixtureListData.GetMatchBySchedule(reached)!;
        PassDays(old, reached, PageSize, () => ShowDay(reached));
    }

    public IEnumerator ToNextScheduleAnim(List<Schedule> list, Schedule current, Schedule target, Action onFinish)
    {
        var root = scheduleList.Rect;
        for (var idx = list.IndexOf(current); idx >= 0 && idx < list.Count;)
        {
            UpdateScheduleList(list, list[idx]);
            root.AnchoredPosition = Vector2.Zero;
            // the day left behind is shown already; the career stands at the target, where its button may lead elsewhere
            if (list[idx] != current) UpdateCurrentDay(list[idx]);
            if (list[idx] == target) break;
            yield return new WaitSeconds(Math.Clamp(1f / (list.Count - idx), ShortestStep, LongestStep));
            if (++idx == list.Count || idx % PageSize != 0) continue;
            var slide = root.MoveTo(new Vector2(CellGap - scheduleList.Parent!.Rect.Size.X, 0), SlideSeconds);
            yield return new WaitSeconds(SlideSeconds);
            slide.Kill();
            list.RemoveRange(0, PageSize);
            idx -= PageSize;
        }
        onFinish();
    }

    protected virtual void InitButton()
    {
        btn_back.onClick.Add(() => WindowSteps.AskToLeave(this));
        this.PressOnBackKey(btn_back);
        BtnPlay.onClick.Add(Play);
        btnStartSchedule.onClick.Add(ToNextSchedule);
    }

    /// <summary>Comes to rest on a day.</summary>
    protected virtual void ShowDay(Schedule today)
    {
        scheduleList.Rect.AnchoredPosition = Vector2.Zero;
        UpdateScheduleList(FixtureListData.GetCalendarPreview(today, PageSize) ?? [], today);
        UpdateCurrentDay(today);
        ShowMask(shown: false);
    }

    /// <summary>The user has no further fixture, and the career has not changed its season by itself. The mask is shown.</summary>
    protected virtual void OnFixturesOver() { }

    /// <summary>Steps through the pages from one day to another; the last step is taken whatever they hold.</summary>
    protected void PassDays(Schedule from, Schedule to, int pageSize, Action then)
    {
        var first = FixtureListData.GetCalendarPreview(from, pageSize)?[0] ?? from;
        var last = FixtureListData.GetCalendarPreview(to, pageSize)?[^1] ?? to;
        arrive = then;
        Run(ToNextScheduleAnim(FixtureListData.GetRange(first, last), from, to, Arrive));
    }

    protected Win_Formation? OpenLineUp(object? parameter, bool showOppFormation)
    {
        if (ViewManager.Instance.OpenWindow<Win_Formation>(WindowID.Win_Formation, parameter: parameter) is not { } lineUp) return null;
        var club = nextMatch.UserTeam!;
        lineUp.Fill(changeFormationAction: null, club, nextMatch.Opponent!, showOppFormation, CloseWhenContinue: true).SetMatchManager(nextMatch.MatchManager);
        if (club.NeedShowFormationInjuredTip) lineUp.ShowRecoverInjury();
        return lineUp;
    }

    /// <summary>Opens a window about this season in the look of this career.</summary>
    protected void OpenSeasonWindow(string window) =>
        ViewManager.Instance.OpenWindow(window, parameter: FixtureListData)?.Get<MasterLeagueThemeHelper>()?.SetTheme(Career.IsMasterLeague);

    protected override void OnEnable()
    {
        IdleVideoChecker?.Check();
        // a window that covers the hub cuts its run short
        if (arrive != null) Run(ArriveNextFrame());
        // another line-up may have changed the stars; before it is opened the hub has no fixture
        else if (nextMatch != null && !mask.ActiveSelf) UpdateCurrentDay(FixtureListData.GetCurrentDay()!);
    }

    protected override void OnDisable() => StopRoutines();

    private IEnumerator ArriveNextFrame()
    {
        yield return null;
        Arrive();
    }

    private void Arrive()
    {
        var step = arrive;
        arrive = null;
        step?.Invoke();
    }

    private void ShowMask(bool shown)
    {
        mask.SetActive(shown);
        Get<CanvasGroup>()!.interactable = !shown;
        Get<WindowCloseSelf>()!.Enabled = !shown;
    }

    private void Play()
    {
        var match = nextMatch;
        var controller = Career.Controller;
        Close();
        ViewManager.Instance.OpenWindow<Win_MatchResults>(WindowID.Win_MatchResults)?.Fill(match)
            .SetNextAction(() => Win_Prematch.Open(match, closeOther: false))
            .SetBackAction(() => controller.OpenSeasonMainView(match));
    }
}
