using EngineMessages;
using Google.Protobuf;
using Schema.Rules;

namespace HV;

/// <summary>The crowd: dressed in the colours of the two clubs, it jumps up when its own side scores. An award is cheered by the winner's club.</summary>
public sealed class Spectators : MatchListener
{
    private const float Calm = .02f, JoySeconds = 9, RiseSeconds = .5f;
    private const int FlagWidth = 192, FlagHeight = 128;

    /// <summary>The least contrast of a banner's writing, and the lightness from which a cloth counts as light.</summary>
    private const float Readable = 12, Light = 78;

    private static readonly (Color, Color) Unknown = (Color.Parse("#D01C30"), Color.Parse("#F4F4F4"));

    /// <summary>In both pictures a club's first colour is painted magenta and its second one blue.</summary>
    public Texture2D picture = null!;

    public Texture2D cloth = null!;
    public Material home = null!;
    public Material guests = null!;
    public Material homeFlag = null!;
    public Material guestsFlag = null!;

    /// <summary>The banners before the first row, which show whose stadium it is.</summary>
    public Material wall = null!;

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.MatchScoreChanged];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        if (message is not MatchScoreChanged { GoalInfo.Teamid: >= 0 and var team }) return;
        SitDown();
        Run(Rejoice(team == 0 ? home : guests));
    }

    protected override void Awake()
    {
        var fixture = Owner.GetInParents<TestSample>()?.Fixture;
        var honoured = PrizeTimeline.player?.Team;
        var (hosts, visitors) = (fixture?.homeTeam ?? honoured, fixture?.awayTeam ?? honoured);
        SitDown();
        home.Set("_MainTex", Coloured(picture, hosts));
        wall.Set("_MainTex", Coloured(cloth, hosts));
        homeFlag.Set("_MainTex", FlagOf(hosts));
        guests.Set("_MainTex", Coloured(picture, visitors));
        guestsFlag.Set("_MainTex", FlagOf(visitors));
    }

    private void SitDown()
    {
        StopRoutines();
        home.Set("_Joy", Calm);
        guests.Set("_Joy", Calm);
    }

    /// <summary>All are up in a moment; after a while they sit down one by one.</summary>
    private static IEnumerator Rejoice(Material people)
    {
        for (var time = 0f; time < JoySeconds; time += Clock.Delta)
        {
            people.Set("_Joy", Math.Clamp(MathF.Min(time / RiseSeconds, 2 - 2 * time / JoySeconds), Calm, 1));
            yield return null;
        }
        people.Set("_Joy", Calm);
    }

    private static (Color First, Color Second) ColoursOf(TeamsData? team)
    {
        if (team == null) return Unknown;
        var (first, second) = TeamAvatarHelper.GetShirtColors(team.id);
        return (first, Legible(second, first));
    }

    /// <summary>Who wears one colour only has his banners written in white, or in black on a light one.</summary>
    internal static Color Legible(Color ink, Color ground)
    {
        var cloth = Parts(ground);
        if (SeenColour.Contrast(Parts(ink), cloth) >= Readable) return ink;
        return SeenColour.Lightness(cloth) < Light ? Color.White : Color.Black;

        static Vector3 Parts(Color color) => new(color.R, color.G, color.B);
    }

    /// <summary>A nation's own flag; a club's crest on its colours.</summary>
    private static RenderTexture FlagOf(TeamsData? team)
    {
        var (first, second) = ColoursOf(team);
        var flag = new RenderTexture(FlagWidth, FlagHeight, depthBits: 0) { Mips = true };
        var channels = new[] { first, second, first }.SelectMany(static c => new[] { c.R, c.G, c.B, 1 });
        var bands = new Texture2D(1, 3, [.. channels.Select(static part => (byte)(part * 255))]) { Smooth = false };
        Sprite? sign = null;
        team?.flag.MakeImage(shown => sign = shown);
        Draw.Begin(flag);
        Draw.Texture(bands, new(0, 0, FlagWidth, FlagHeight), new(0, 0, 1, 1), blend: Blend.Replace);
        if (sign != null) StadiumDecoration.DrawSprite(sign, team!.id < TeamDataManager.FirstClub ? new(0, 0, FlagWidth, FlagHeight) : CrestPlace(sign));
        Draw.End();
        return flag;
    }

    private static RectF CrestPlace(Sprite crest)
    {
        var size = crest.Rect.Size * (.8f * FlagHeight / crest.Rect.Height);
        return new((FlagWidth - size.X) / 2, (FlagHeight - size.Y) / 2, size.X, size.Y);
    }

    private static Texture2D Coloured(Texture2D picture, TeamsData? team)
    {
        var (first, second) = ColoursOf(team);
        var pixels = (byte[])picture.Pixels.Clone();
        Parallel.For(0, picture.Height, row =>
        {
            var line = pixels.AsSpan(row * picture.Width * 4, picture.Width * 4);
            for (var i = 0; i < line.Length; i += 4)
                if (line[i + 1] == 0 && line[i + 2] > 0) Paint(line.Slice(i, 3), line[i] > 0 ? first : second);
        });
        return new Texture2D(picture.Width, picture.Height, pixels) { Name = picture.Name, Repeat = true, Finished = true };
    }

    private static void Paint(Span<byte> pixel, Color color)
    {
        var light = pixel[2];
        (pixel[0], pixel[1], pixel[2]) = ((byte)(color.R * light), (byte)(color.G * light), (byte)(color.B * light));
    }
}
