using Platform.Desktop;

namespace Platform.Tests.Graphics;

public class ShaderTests
{
    [PictureFact]
    public void Every_form_of_every_shader_draws()
    {
        using var pictures = DesktopTest.Pictures(16, 16);
        // or the forms with bones would not be compiled without a graphics card
        ((GlGpu)Loop.Gpu).PosesFigures = false;
        var skin = Quads.Upright(new RectF(0, 0, 1, 1));
        (skin.Weights, skin.BindPoses) = (new BoneWeight[4], [Matrix4x4.Identity]);
        Loop.Gpu.Begin(null, Matrix4x4.Identity, Matrix4x4.Identity);
        foreach (var shader in Shader.All)
        {
            for (var keywords = 0; keywords < 1 << shader.Keywords.Count; keywords++)
            {
                var material = new Material(shader);
                for (var k = 0; k < shader.Keywords.Count; k++) material.Keyword(shader.Keywords[k], (keywords >> k & 1) != 0);
                for (var pass = 0; pass < shader.Passes.Count; pass++)
                {
                    Loop.Gpu.Draw(new DrawCall(skin, -1, material, pass, Matrix4x4.Identity, null, null, null));
                    Loop.Gpu.Draw(new DrawCall(skin, -1, material, pass, Matrix4x4.Identity, [Matrix4x4.Identity], null, null));
                }
            }
        }
        Assert.Empty(pictures.Errors);
        Assert.True(Shader.All.Count > 15);
    }

    [PictureFact]
    public void Headers_and_defaults_are_read()
    {
        var hair = Shader.Find("Hv/Hair")!;
        Assert.Equal((2040, 2990), (hair.Passes[0].Queue, hair.Passes[1].Queue));
        Assert.Equal((Blend.Replace, Blend.Over), (hair.Passes[0].Blend, hair.Passes[1].Blend));
        Assert.True(hair.Passes[0].DepthWrite && !hair.Passes[1].DepthWrite);
        Assert.Equal(["GPU_SKINNING", "PLAYER_AMBIENT_COLOR", "PLAYER_FIELD_LIGHTMAP"], hair.Keywords);

        var material = new Material(hair);
        Assert.Equal(.29f, material.Vector("_Color").X, 3);
        Assert.True(material.Has("_MainTex") && !material.Has("_Nothing"));
        material.Set("_AlphaCutoff", .4f);
        var copy = material.Copy();
        copy.Set("_AlphaCutoff", .9f);
        Assert.Equal(.4f, material.Float("_AlphaCutoff"));
    }
}
