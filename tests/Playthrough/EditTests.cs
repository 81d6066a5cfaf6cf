using StbImageWriteSharp;
using static Playthrough.Visitor;

namespace Playthrough;

public sealed class EditTests : IDisposable
{
    private const string Editor = "Win_Editor", TeamName = "Harbour Rovers", ShortName = "HRB", PlayerName = "Åke Östman";
    private const string Badge = "https://pictures.test/badge.png", Kit = "https://pictures.test/kit.png", Photo = "https://pictures.test/photo.png";
    private const int Number = 77, Edited = 1;

    /// <summary>Nothing else in a stadium has these colours.</summary>
    private static readonly Color Pink = new(1, 0, .6f), Violet = new(.45f, 0, 1), Teal = new(0, .9f, .8f);

    private readonly Evening evening = new("edit");

    private List<EditorItem> Items => evening.Host.Widget(Editor).GetAll<EditorItem>(inactive: false);

    public void Dispose() => evening.Dispose();

    [PictureFact]
    public void Names_a_number_and_pictures_from_the_editor_are_in_the_match_after_a_restart()
    {
        foreach (var (address, main) in new[] { (Badge, Pink), (Kit, Violet), (Photo, Teal) }) evening.Host.Web[address] = Striped(main);
        var mouse = WithMouse(evening);
        mouse.Use("MainView/btnContinue", $"{Prematch}/btn_play_tip", $"{LineUp}/btnEdit");
        evening.Await(Editor);
        Write(Items[Edited].NameBg!, PlayerName);
        Write(Items[Edited].coatNum!, $"{Number}");
        Write(Items[Edited].address, Photo);
        evening.Keep("players");
        mouse.Use($"{Editor}/t_jersey");
        Write(Items[0].address, Kit);
        evening.Keep("kits");
        mouse.Use($"{Editor}/t_team");
        Write(Items[0].NameBg!, TeamName);
        Write(Items[0].NameAbbrBg!, ShortName);
        Write(Items[0].address, Badge);
        evening.Keep("team");
        mouse.Back($"{Editor}/back");
        evening.Keep("line-up");

        evening.Restart();
        evening.Album.TurnPage();
        var keys = WithKeys(evening);
        keys.Use("MainView/btnContinue");
        keys.EnterStadium();
        keys.LearnKeys();
        keys.AwaitPlay();
        var match = Evening.Match!;
        Assert.Contains(match.uiCanvas.GetAll<Label>(inactive: false), static label => label.text == ShortName);
        var model = match.inGamePlayers[match.UserTeamId][Edited].playerBoneHolder!;
        Assert.Equal(Number, TeamAvatarHelper.GetNumberByCoatPath(model.Get<AppearanceData>()!.supplier!.appearancePathInfo.CoatNumberPath));
        evening.Keep("badge");
        AssertSeen(Pink);

        keys.Play(() => evening.Album.Sight == nameof(TimelineType.NormalCelebration) && match.LastScoreTeamid == match.UserTeamId, ScoreByEdited);
        evening.Keep("scorer");
        var banner = evening.Host.Widget("Win_MatchEvent").GetAll<Label>(inactive: false).ConvertAll(static label => label.text);
        Assert.Contains(PlayerName, banner);
        Assert.Contains(TeamName, banner);
        AssertSeen(Pink, Violet, Teal);
    }

    private static void ScoreByEdited(Football.Match match)
    {
        var user = match.Sides[match.Setup.GameTeam];
        if (match.Live) match.Periods.Score(user, user.Men[Edited], assist: null, own: false);
    }

    /// <summary>A picture in this colour and white.</summary>
    private static byte[] Striped(Color main)
    {
        const int width = 128, height = 192, stripe = 8;
        var pixels = new byte[width * height * 3];
        for (var i = 0; i < width * height; i++)
        {
            var ink = i % width / stripe % 4 == 0 ? Color.White : main;
            (pixels[i * 3], pixels[i * 3 + 1], pixels[i * 3 + 2]) = ((byte)(ink.R * 255), (byte)(ink.G * 255), (byte)(ink.B * 255));
        }
        using var file = new MemoryStream();
        new ImageWriter().WritePng(pixels, width, height, ColorComponents.RedGreenBlue, file);
        return file.ToArray();
    }

    /// <summary>The last picture that was kept shows these colours, in whatever light.</summary>
    private static void AssertSeen(params Color[] colours)
    {
        const int enough = 100;
        const float darkest = 60, sameHue = .99f;
        var pixels = Loop.Gpu.Read(FramePicture.Screen);
        foreach (var colour in colours)
        {
            var wanted = Vector3.Normalize(new Vector3(colour.R, colour.G, colour.B));
            var seen = 0;
            for (var i = 0; i < pixels.Length; i += 4)
            {
                var pixel = new Vector3(pixels[i], pixels[i + 1], pixels[i + 2]);
                if (pixel.Length() > darkest && Vector3.Dot(Vector3.Normalize(pixel), wanted) > sameHue) seen++;
            }
            Assert.True(seen > enough, $"Only {seen} pixels have the colour {colour}.");
        }
    }

    private void Write(EditorField field, string text)
    {
        evening.Host.Click(field.btn_editor!.Owner);
        Input.State.Text(text);
        WithKeys(evening).Hand.Tap(Keys.Enter);
        evening.Wait(.5f);
    }
}
