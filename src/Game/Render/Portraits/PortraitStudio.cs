namespace HV;

/// <summary>The scene in which players stand for their portraits, eight in a row, in rows of which only the middle is used.</summary>
internal sealed class PortraitStudio
{
    private const int Columns = 8, ModelHeight = 192;
    private const float CellWidth = .125f, CellHeight = .25f, RowStep = .375f;

    private readonly Scene scene;
    private readonly Camera camera;
    private readonly SceneObject canvas;
    private readonly SceneObject[] lights;
    private readonly PlayerRender[] players;

    private PortraitStudio(Scene scene)
    {
        this.scene = scene;
        var root = scene.Roots[0];
        camera = root.GetInChildren<Camera>()!;
        canvas = root.Find("Canvas")!;
        players = [.. root.GetAll<PlayerRender>()];
        lights = [root.Find("Directional Light")!, root.Find("Directional Light 2")!];
        camera.Enabled = false;
        Show(false);
        Undress();
    }

    /// <summary>Its scene is still there. One that was put away in this frame has its objects still, but they aren't seen any more.</summary>
    public bool IsOpen => scene.IsValid;

    public static PortraitStudio? Find()
    {
        var scene = Scenes.Loaded.FirstOrDefault(static scene => scene.Name == Path.GetFileName(ScenePath.GenProfilePic));
        return scene is { Roots.Count: > 0 } ? new PortraitStudio(scene) : null;
    }

    /// <summary>Prepares a player for the next picture; nobody sees him before.</summary>
    public void Dress(int place, ClubPlayer player)
    {
        var render = players[place];
        TeamAvatarHelper.ApplyPlayerIcon([render.Owner], player.TeamId, [player], hairAtlas: false);
        render.SetHeight(ModelHeight);
        render.SwitchLod(high: true);
        render.Owner.Find("body_lod1")!.SetActive(false);
        render.Owner.Find("body_lod1_female")?.SetActive(false);
        render.hairs?.Get<BraidRenderer>()?.Enabled = false;
        render.Owner.SetActive(true);
        // this forms his head, which takes as long as the dressing and must count into the frame's time
        foreach (var skin in render.Owner.GetAll<SkinnedRenderer>().Where(static skin => skin.Owner.Active && skin.Enabled)) _ = skin.Bounds;
    }

    /// <summary>Draws the players dressed since the last time into their cells of the atlas.</summary>
    public void Draw(IReadOnlyList<PortraitKey> dressed, ProfilePicAtlas atlas)
    {
        atlas.Texture ??= PictureSheet.Empty();
        RenderTexture black = PictureSheet.Temporary(), blue = PictureSheet.Temporary();
        var active = Scenes.Active;
        Show(true);
        Scenes.Active = scene;
        Shoot(black, Color.Black);
        Shoot(blue, new Color(0, 0, 1));
        Scenes.Active = active;
        Show(false);
        Undress();
        CutOut(black, blue, [.. dressed.Select(atlas.Add)], atlas.Texture);
        black.Return();
        blue.Return();
    }

    private void Undress()
    {
        foreach (var player in players.Where(static player => player.Owner.ActiveSelf))
        {
            player.ResetTexture();
            player.Owner.SetActive(false);
        }
    }

    private void Shoot(RenderTexture picture, Color background)
    {
        (camera.target, camera.background) = (picture, background);
        camera.Render();
    }

    /// <summary>What looks the same before both grounds is the player.</summary>
    private static void CutOut(RenderTexture black, RenderTexture blue, IReadOnlyList<RectF> cells, RenderTexture into)
    {
        var material = new Material("Unlit/CorrectRT_Alpha");
        material.Set("_RGBTex", black);
        Platform.Draw.Begin(into);
        for (var i = 0; i < cells.Count; i++)
        {
            var place = PictureSheet.Pixels(cells[i]);
            Platform.Draw.Texture(blue, place, new RectF(i % Columns * CellWidth, i / Columns * RowStep, CellWidth, CellHeight), material, Blend.Replace);
        }
        Platform.Draw.End();
    }

    private void Show(bool on)
    {
        canvas.SetActive(on);
        foreach (var light in lights) light.SetActive(on);
    }
}
