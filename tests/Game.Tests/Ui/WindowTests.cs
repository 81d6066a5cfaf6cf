namespace Game.Tests.Ui;

public sealed class WindowTests : IDisposable
{
    private const int Escape = 27;

    private readonly TestHost host = TestHost.Headless();
    private readonly List<string> events = [];
    private static ViewManager Views => ViewManager.Instance;

    public WindowTests()
    {
        Template.Use(typeof(StringID).Assembly);
        Template.Use(typeof(ViewManager).Assembly);
        StringLoader.Instance.Init();
        Views.Init();
        Views.OnWindowClose.AddListener(name => events.Add("closed " + name));
        // as the app root does each frame
        MonoHelper.AddUpdateListener(() => Views.OnUpdate(Clock.Delta));
    }

    public void Dispose() => host.Dispose();

    private Win_Confirm Confirm(string text, Action? yes = null) =>
        Views.OpenWindow<Win_Confirm>(WindowID.Win_Confirm, parameter: yes)!.Fill(text, "ok", "cancel");

    [Fact]
    public void The_yes_of_a_dialog_runs_after_it_left_the_stack()
    {
        Confirm("quit_tip", () => events.Add($"yes with {Views.WindowCount} windows"));
        host.Run(30);
        Assert.Equal(StringLoader.Instance.GetString("quit_tip"), host.TextOf("Win_Confirm/message"));
        host.Click("Win_Confirm/btnOk");
        Assert.Equal(["yes with 0 windows"], events);
        host.Run(30);
        Assert.Equal(["yes with 0 windows", "closed Win_Confirm"], events);
        Assert.Equal(0, Tween_Close.ActiveRef);
    }

    [Fact]
    public void One_escape_closes_one_window()
    {
        Views.OpenWindow(WindowID.Win_Explain);
        Confirm("quit_tip", () => events.Add("yes"));
        host.Key(Escape);
        Assert.Equal(2, Views.WindowCount);
        host.Run(30);
        host.Key(Escape);
        Assert.Equal(WindowID.Win_Explain, Views.CurrentWindowId);
        host.Run(30);
        host.Key(Escape);
        host.Run(30);
        Assert.Equal(["closed Win_Confirm", "closed Win_Explain"], events);
    }

    [Fact]
    public void An_opaque_window_hides_those_behind_and_gives_them_back()
    {
        var dialog = Confirm("quit_tip");
        Views.OpenWindow(WindowID.Win_Loading);
        Assert.False(dialog.Owner.Active);
        Assert.True(Views.HasFullScreenWindow());
        Views.CloseWindow(WindowID.Win_Loading, false);
        Assert.True(dialog.Owner.Active);
        Confirm("injured_tip");
        Assert.Equal(1, Views.WindowCount);
        host.Run(30);
        Assert.Single(Views.WinRoot.Children);
    }

    [Fact]
    public void A_fade_uncovers_the_screen_and_goes()
    {
        var fade = Views.OpenWindow<Win_Fade>(WindowID.Win_Fade, parameter: .5f)!.Pause();
        host.Run(60);
        Assert.Equal(1, fade.Get<Image>()!.color.A);
        fade.Resume();
        host.Run(15);
        Assert.Equal(.5f, fade.Get<Image>()!.color.A, .05f);
        host.Run(30);
        Assert.False(fade.Alive());
    }

    [Fact]
    public void A_missing_template_opens_nothing()
    {
        Assert.Null(Views.OpenWindow("UI/Windows/Nowhere"));
        host.Expect("Nowhere");
        Assert.Equal(0, Views.WindowCount);
    }
}
