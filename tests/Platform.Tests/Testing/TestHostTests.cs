using Platform.Tests.Resources;

namespace Platform.Tests.Testing;

public sealed class TestHostTests
{
    private const string Window = """
        <o name="Win" rect="fill 0 0 0 0">
          <Image/><Counter/>
          <o name="btnOk" rect="center 0 0 200 80"><Image/><Button onClick="Count"/><o name="caption" rect="fill 0 0 0 0"><Label text="Accept"/></o></o>
          <o name="btnHidden" rect="center 0 200 200 80" active="false"><Image/><Button/></o>
          <o name="btnCovered" rect="center 0 -200 200 80"><Image/><Button/></o>
          <o name="cover" rect="center 0 -200 300 100"><Image color="#00000000"/></o>
          <o name="name" rect="center -400 0 200 80"><Image/><InputField/><o name="label" rect="fill 0 0 0 0"><Label/></o></o>
        </o>
        """;

    public sealed class Counter : Component
    {
        public int Clicks { get; private set; }
        public void Count() => Clicks++;
    }

    private static TestHost Open(out Counter counter)
    {
        var host = TestHost.Headless();
        Template.Use(typeof(TestHostTests).Assembly);
        using var content = new ContentFolder(("Win.xml", Window));
        var canvas = new SceneObject("canvas", null, ui: true);
        canvas.Add<Canvas>().fit = true;
        counter = Assets.Load<SceneObject>("Win")!.Clone(canvas).Get<Counter>()!;
        return host;
    }

    [Fact]
    public void Widgets_are_clicked_and_written_by_name()
    {
        using var host = Open(out var counter);
        host.Click("Win/btnOk");
        host.Click("btnOk");
        Assert.Equal((2, "Accept"), (counter.Clicks, host.TextOf("Win/btnOk")));
        host.Type("name", "Zoë");
        Assert.Equal("Zoë", host.Widget("name").Get<InputField>()!.text);
    }

    [Theory]
    [InlineData("btnHidden", "canvas/Win/btnHidden is inactive.")]
    [InlineData("btnCovered", "canvas/Win/btnCovered can't be clicked: canvas/Win/cover lies above it.")]
    [InlineData("btnOther", "There is no \"btnOther\". What can be pressed: canvas/Win/btnOk, canvas/Win/btnCovered, canvas/Win/name.")]
    public void A_click_that_no_player_could_make_fails_with_its_reason(string widget, string reason)
    {
        using var host = Open(out _);
        Assert.Equal(reason, Assert.Throws<InvalidOperationException>(() => host.Click(widget)).Message);
    }

    [Fact]
    public void Errors_that_nobody_expected_fail_the_test()
    {
        var host = TestHost.Headless();
        Log.Error("first");
        Log.Error("second");
        host.Expect("first");
        Assert.Throws<InvalidOperationException>(() => host.Expect("third"));
        Assert.Contains("second", Assert.Throws<InvalidOperationException>(host.Dispose).Message);
    }

    [Fact]
    public void Clock_date_and_seed_repeat()
    {
        static (float, DateTime, uint) Play()
        {
            using var host = TestHost.Headless();
            host.Run(90);
            return (Clock.Now, Clock.Local(), Rng.Shared.Next());
        }
        Assert.Equal(Play(), Play());
        Assert.Equal(1.5f, Play().Item1, 3);
    }
}
