/*
 * Paints the crowd, its flags and the front cloth in club colours once, in Awake, from shared
 * template pictures. Later only the sway of the two crowd materials changes: a score message
 * restarts a routine that lets the scoring side calm down frame by frame.
 */
using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>The crowd: dressed in the colours of the two clubs, it jumps when its own side scores.</summary>
public sealed class Spectators : MatchListener
{
    private const float Calm = .05f, Wild = .42f, JoySeconds = 9;

    private static readonly (Color, Color) Unknown = (Color.Parse("#D01C30"), Color.Parse("#F4F4F4"));

    /// <summary>In all three pictures a club's first colour is painted magenta and its second one blue.</summary>
    public Texture2D picture = null!;

    public Texture2D flag = null!;
    public Texture2D cloth = null!;
    public Material home = null!;
    public Material guests = null!;
    public Material homeFlag = null!;
    public Material guestsFlag = null!;

    /// <summary>The cloth before the first row, which shows whose stadium it is.</summary>
    public Material wall = null!;

    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.MatchScoreChanged];

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        // A message without goal details, or with a negative team, leaves the crowd as it is.
        if (message is not MatchScoreChanged { GoalInfo.Teamid: >= 0 and var team }) return;
        StopRoutines();
        // A stopped routine leaves its last sway behind, so both sides are reset; otherwise a
        // quick goal at the other end would leave the first side jumping.
        home.Set("_Sway", Calm);
        guests.Set("_Sway", Calm);
        Run(Rejoice(team == 0 ? home : guests));
    }

    protected override void Awake()
    {
        Dress(TestSample.matchData?.homeId, (home, picture), (homeFlag, flag), (wall, cloth));
        Dress(TestSample.matchData?.awayId, (guests, picture), (guestsFlag, flag));
    }

    /// <summary>Up at once, then calmer and calmer.</summary>
    private static IEnumerator Rejoice(Material people)
    {
        for (var left = JoySeconds; left > 0; left -= Clock.Delta)
        {
            // Falls in a straight line: .42 at first, .235 with 4.5 seconds left.
            people.Set("_Sway", Calm + (Wild - Calm) * left / JoySeconds);
            yield return null;
        }
        people.Set("_Sway", Calm);
    }

    private static void Dress(int? team, params ReadOnlySpan<(Material Material, Texture2D Picture)> things)
    {
        var (first, second) = team is { } id ? TeamAvatarHelper.GetShirtColors(id) : Unknown;
        foreach (var (material, picture) in things) material.Set("_MainTex", Coloured(picture, first, second));
    }

    private static Texture2D Coloured(Texture2D picture, Color first, Color second)
    {
        // Home and guests are painted from the same picture, so the marks in it must survive the
        // first painting.
        var pixels = (byte[])picture.Pixels.Clone();
        // Each row writes only to its own slice, so the rows need no lock.
        Parallel.For(0, picture.Height, row =>
        {
            var line = pixels.AsSpan(row * picture.Width * 4, picture.Width * 4);
            // Four bytes a pixel. No green but some blue marks a club colour, and red tells
            // magenta from blue; white, grey and black stay.
            for (var i = 0; i < line.Length; i += 4)
                if (line[i + 1] == 0 && line[i + 2] > 0) Paint(line.Slice(i, 3), line[i] > 0 ? first : second);
        });
        return new Texture2D(picture.Width, picture.Height, pixels) { Name = picture.Name, Repeat = true, Finished = true };
    }

    private static void Paint(Span<byte> pixel, Color color)
    {
        // Both marks carry their shade in blue, read before it is overwritten: 200 with a
        // component of .5 gives 100.
        var light = pixel[2];
        (pixel[0], pixel[1], pixel[2]) = ((byte)(color.R * light), (byte)(color.G * light), (byte)(color.B * light));
    }
}
