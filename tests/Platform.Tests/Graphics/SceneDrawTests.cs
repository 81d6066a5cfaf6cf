using Platform.Desktop;

namespace Platform.Tests.Graphics;

public class SceneDrawTests
{
    private static readonly RectF Whole = new(-4, -4, 8, 8);

    [PictureFact]
    public void Depth_fading_and_order_decide_what_is_seen()
    {
        using var pictures = DesktopTest.Pictures(80, 80); // ten pixels a metre
        Quads.Eye(new(0, 0, -10), 8);
        Quads.Show("far", Quads.Upright(Whole), new Color(0, 0, 1)).Transform.LocalPosition = new(0, 0, 5);
        var near = Quads.Show("near", Quads.Upright(new RectF(-4, -4, 4, 8)), new Color(1, 0, 0));
        pictures.Run(1);
        Pixels.OfFrame().Near(20, 40, new(255, 0, 0));
        Pixels.OfFrame().Near(60, 40, new(0, 0, 255));

        near.Own[0].Set("_Color", new Color(1, 0, 0, .5f));
        pictures.Run(1);
        Pixels.OfFrame().Near(20, 40, new(128, 0, 128));

        near.Own[0].Set("_Color", new Color(1, 0, 0, 0));
        pictures.Run(1);
        Pixels.OfFrame().Near(20, 40, new(0, 0, 255));

        // a value of the renderer wins over its material's
        near.Block.Set("_Color", new Color(0, 1, 0));
        pictures.Run(1);
        Pixels.OfFrame().Near(20, 40, new(0, 255, 0));
    }

    /// <summary>A slanted edge has steps at first; afterwards the pixels beside it are between both colours, and only where that was asked for.</summary>
    [PictureFact]
    public void Outlines_are_softened_in_the_given_area()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var eye = Quads.Eye(new(0, 0, -5), 8);
        eye.background = Color.White;
        Quads.Show("board", Quads.Upright(new RectF(-6, -12, 12, 12)), Color.Black).Transform.LocalEuler = new(0, 0, 12);
        pictures.Run(1);
        Assert.Equal((0, 0), Greys());
        var leftHalf = new RectInt(0, 0, 40, 80);
        SoftenAsEye(new SoftArea(leftHalf, Reach: 4));
        Assert.Equal((0, 0), Greys());
        SoftenAsEye(new SoftArea(leftHalf, Reach: 1e5f));
        var (left, right) = Greys();
        Assert.InRange(left, 10, 200);
        Assert.Equal(0, right);

        void SoftenAsEye(SoftArea area)
        {
            Loop.Gpu.Begin(null, eye.View, eye.Projection);
            Loop.Gpu.Soften([area]);
        }

        static (int Left, int Right) Greys()
        {
            var p = Pixels.OfFrame();
            return (Count(0), Count(40));
            int Count(int from) => Enumerable.Range(0, 40 * 80).Count(i => p[from + i % 40, i / 40].R is > 30 and < 225);
        }
    }

    [PictureTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Skins_of_one_mesh_each_follow_their_own_bone_whoever_poses_them(bool onProcessor)
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        ((GlGpu)Loop.Gpu).PosesFigures = onProcessor;
        Quads.Eye(new(0, 0, -5), 8).background = Color.White;
        var mesh = Quads.Upright(new RectF(-.5f, -.5f, 1, 1));
        (mesh.Weights, mesh.BindPoses) = ([.. Enumerable.Repeat(new BoneWeight(0, 0, 0, 0, 1, 0, 0, 0), 4)], [Matrix4x4.Identity]);
        var rigid = Quads.Show("rigid", mesh, Color.Black);
        Transform left = Bone(-2), right = Bone(2);
        pictures.Run(1);
        Assert.Equal([20, 40, 60], Dark());
        (left.Position, right.Position) = (new(-3, 0, 0), new(3, 0, 0));
        pictures.Run(1);
        Assert.Equal([10, 40, 70], Dark());

        Transform Bone(float x)
        {
            var skin = new SceneObject("skin").Add<SkinnedRenderer>();
            (skin.mesh, skin.shared, skin.bones) = (mesh, rigid.shared, [new SceneObject("bone")]);
            skin.bones[0].Transform.Position = new(x, 0, 0);
            return skin.bones[0].Transform;
        }

        static int[] Dark()
        {
            var p = Pixels.OfFrame();
            return [.. Enumerable.Range(1, 7).Select(static i => i * 10).Where(x => p[x, 40].R < 128)];
        }
    }

    [PictureFact]
    public void Overlapping_shadows_darken_once()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var eye = Quads.Eye(new(0, 10, 0), 8);
        eye.Transform.LocalEuler = new(90, 0, 0);
        eye.background = Color.White;
        var shadow = new Material("Hv/PlaneShadow");
        shadow.Set("_LightDir", new Vector4(0, 1, 1, 0));
        shadow.Set("_ShadowColor", new Vector4(0, 0, 0, .5f));
        shadow.Set("_ShadowFalloff", 0);
        shadow.Set("_ShadowHFalloff", 0);
        foreach (var x in new[] { -2f, 0 })
        {
            // the first material belongs to the mesh, the second draws all of it once more; the light comes from behind (+z)
            var board = Quads.Show("board", Quads.Upright(new RectF(0, 0, 3, 2)), Color.White);
            board.Transform.LocalPosition = new(x, 0, 0);
            board.shared = [board.shared[0], shadow];
        }
        pictures.Run(1);
        var p = Pixels.OfFrame();
        p.Near(25, 30, new(153, 153, 153)); // one shadow, where the light of the sky remains
        p.Near(45, 30, new(153, 153, 153)); // both
        p.Near(45, 15, new(255, 255, 255)); // beyond two metres
        p.Near(45, 50, new(255, 255, 255)); // towards the light
    }

    [PictureFact]
    public void Things_among_widgets_have_smooth_outlines()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var target = new RenderTexture(80, 80);
        var figure = Quads.Show("figure", Quads.Upright(new RectF(-20, -20, 40, 40)), Color.White);
        figure.Transform.LocalPosition = new(40, 40, 0);
        figure.Transform.LocalEuler = new(0, 0, 20);
        var list = new UiDrawList();
        list.Batches.Add(new UiBatch(null, null, 0, 0, new(0, 0, 80, 80), figure));

        Loop.Gpu.Begin(target, Matrix4x4.Identity, FramePicture.PixelProjection(80, 80));
        Loop.Gpu.Clear(Color.Black, true);
        Loop.Gpu.DrawUi(list, 0, 1);
        var grey = Loop.Gpu.Read(target).Where(static (_, i) => i % 4 == 0).Count(static red => red is > 30 and < 225);
        Assert.InRange(grey, 80, 400); // along 160 pixels of outline
        new Pixels(target).Near(40, 40, new(255, 255, 255));
        new Pixels(target).Near(5, 5, new(0, 0, 0));
    }

    [PictureFact]
    public void Things_among_widgets_keep_their_place_and_clip()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var target = new RenderTexture(80, 80);
        // drawn before the widget although it is nearer to the eye
        var figure = Quads.Show("figure", Quads.Upright(new RectF(0, 0, 60, 60)), new Color(1, 0, 0));
        figure.Transform.LocalPosition = new(10, 10, -500);
        var list = new UiDrawList();
        list.Batches.Add(new UiBatch(null, null, 0, 0, new(0, 0, 80, 40), figure));
        foreach (var (x, y) in new[] { (0, 0), (0, 80), (30, 80), (30, 0) })
            list.Vertices.Add(new UiVertex { Pos = new(x, y), Rgba = new Color(0, 0, 1).Packed });
        list.Batches.Add(new UiBatch(null, null, 0, 4, new(0, 0, 80, 80), null));

        Loop.Gpu.Begin(target, Matrix4x4.Identity, FramePicture.PixelProjection(80, 80));
        Loop.Gpu.Clear(Color.Black, true);
        Loop.Gpu.DrawUi(list, 0, 2);
        var p = new Pixels(target);
        p.Near(50, 30, new(255, 0, 0));
        p.Near(50, 50, new(0, 0, 0)); // clipped
        p.Near(20, 30, new(0, 0, 255)); // covered by the later widget
    }

    [PictureFact]
    public void Things_among_widgets_appear_with_their_page()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var target = new RenderTexture(80, 80);
        var list = new UiDrawList();
        // the nearer of two parts hides the other, however little is seen of both
        foreach (var (near, color) in new[] { (20, new Color(1, 0, 0)), (0, new Color(0, 1, 0)) })
        {
            var figure = Quads.Show("figure", Quads.Upright(new RectF(0, 0, 60, 60)), color);
            figure.Transform.LocalPosition = new(10, 10, near);
            list.Batches.Add(new UiBatch(null, null, 0, 0, new(0, 0, 80, 80), figure, .25f));
        }

        Loop.Gpu.Begin(target, Matrix4x4.Identity, FramePicture.PixelProjection(80, 80));
        Loop.Gpu.Clear(new Color(0, 0, 1), true);
        Loop.Gpu.DrawUi(list, 0, 2);
        var p = new Pixels(target);
        p.Near(40, 40, new(0, 64, 191));
        p.Near(5, 5, new(0, 0, 255));
    }

    [PictureFact]
    public void Image_effects_follow_each_other_and_know_the_depths()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        var eye = Quads.Eye(new(0, 0, -10), 8);
        (eye.depthTexture, eye.near, eye.far) = (true, 0, 20);
        Quads.Show("half way", Quads.Upright(Whole), Color.White);
        eye.Owner.Add<LeftHalf>();
        eye.Owner.Add<RightHalf>();
        pictures.Run(1);
        var p = Pixels.OfFrame();
        p.Near(20, 40, new(255, 0, 0));
        p.Near(60, 40, new(0, 255, 0));
        Assert.InRange(RightHalf.Seen.R, (byte)126, (byte)129); // ten of twenty metres away
    }

    [PictureFact]
    public void A_sprite_shows_its_part_of_the_picture()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        Quads.Eye(new(0, 0, -10), 8);
        // 400 x 200 pixels are four by two metres; only the right half is green
        var pixels = new byte[800 * 200 * 4];
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 3]) = i / 4 % 800 < 400 ? ((byte)255, (byte)0, (byte)255) : ((byte)0, (byte)255, (byte)255);
        var sprite = new SceneObject("sprite").Add<SpriteRenderer>();
        sprite.sprite = new Sprite("green", new Texture2D(800, 200, pixels), new(400, 0, 400, 200));
        sprite.color = new Color(1, 1, 1, .5f);
        pictures.Run(1);
        var p = Pixels.OfFrame();
        p.Near(22, 40, new(0, 128, 0));
        p.Near(58, 48, new(0, 128, 0));
        p.Near(18, 40, new(0, 0, 0));
        p.Near(40, 52, new(0, 0, 0));
    }

    [PictureFact]
    public void A_smaller_picture_still_fills_the_window()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        QualitySettings.RenderScale = .5f;
        var eye = Quads.Eye(new(0, 0, -10), 8);
        Quads.Show("upper right", Quads.Upright(new RectF(0, 0, 4, 4)), new Color(1, 0, 0));
        pictures.Run(1);
        var p = Pixels.OfFrame();
        p.Near(70, 70, new(255, 0, 0));
        p.Near(70, 10, new(0, 0, 0));
        Assert.Equal(80, eye.ToScreen(new(4, 4, 0)).X, 2); // places stay in the window's pixels
    }

    [PictureFact]
    public void Visibility_is_told_once()
    {
        using var pictures = DesktopTest.Pictures(80, 80);
        Quads.Eye(new(0, 0, -10), 8);
        var thing = Quads.Show("thing", Quads.Upright(new RectF(0, 0, 1, 1)), Color.White);
        var witness = thing.Owner.Add<Witness>();
        pictures.Run(2);
        thing.Transform.LocalPosition = new(100, 0, 0);
        pictures.Run(2);
        Assert.Equal("in out ", witness.Told);
    }

    private sealed class Witness : Component
    {
        public string Told = "";
        protected override void OnVisible() => Told += "in ";
        protected override void OnInvisible() => Told += "out ";
    }

    private static void Paint(RenderTexture source, RenderTexture target, float from, byte red, byte green)
    {
        Draw.Copy(source, target);
        Draw.Begin(target);
        Draw.Texture(new Texture2D(1, 1, [red, green, 0, 255]), new(from, 0, 40, 80), new(0, 0, 1, 1));
        Draw.End();
    }

    private sealed class LeftHalf : Component
    {
        protected override void OnRenderImage(RenderTexture source, RenderTexture target) => Paint(source, target, 0, 255, 0);
    }

    private sealed class RightHalf : Component
    {
        public static Color32 Seen;

        protected override void OnRenderImage(RenderTexture source, RenderTexture target)
        {
            Paint(source, target, 40, 0, 255);
            var depths = new RenderTexture(80, 80);
            Draw.Copy((Texture)Shader.Globals.Texture("_CameraDepth")!, depths);
            Seen = new Pixels(depths)[40, 40];
        }
    }
}
