using System.Numerics;
using Bench.Clips;
using Bench.Figures;
using HV;

namespace Bench.Looks;

/// <summary>A woman with each swinging style as she sprints, turns and stops, a row each: braids PICTURE [FRAMES A SECOND] [far].</summary>
internal sealed class BraidsBench : IBenchmark
{
    private const int Wide = 150, High = 210;
    private const string Standing = "kickoff_wait_stand", Running = "celebration_sprint";
    private const float Sprint = 8, TurnAt = 1.6f, TurnSeconds = .4f, StopAt = 2.5f, Brake = 20;

    private static readonly string[] Styles = ["hair_long_braid_female", "hair_Corisande", "hair_horsetail", "hair_horsetail_high"];
    private static readonly float[] Moments = [0, .3f, 1.2f, 1.3f, 1.4f, 1.75f, 1.95f, 2.2f, 2.8f, 3, 3.2f, 3.5f, 4.5f];

    public string Name => "braids";

    public void Run(string[] args)
    {
        var frameSeconds = 1f / (args.Length > 1 ? int.Parse(args[1]) : 60);
        using var stage = new Stage(Wide, High);
        stage.Woman.Get<PlayerRender>()!.SwitchLod(high: !args.Contains("far"));
        ContactSheet.Save([.. Styles.Select(style => Row(stage, style, frameSeconds).ToArray())], Wide, High, args[0]);
    }

    private static IEnumerable<byte[]> Row(Stage stage, string style, float frameSeconds)
    {
        var woman = stage.Woman;
        woman.Get<PlayerRender>()!.ChangeHair(style, new Color(.75f, .55f, .25f), new Color(.4f, .25f, .1f), colorSpec: null, useatlas: true);
        var animator = woman.Get<Animator>()!;
        animator.Enabled = true;
        animator.rootMotion = false;
        animator.Play(Standing);
        woman.Transform.Position = Vector3.Zero;
        var time = -1f;
        Place(woman, time, frameSeconds);
        // only hair that was seen swings
        Picture(stage);
        foreach (var moment in Moments)
        {
            for (; time < moment; time += frameSeconds)
            {
                Place(woman, time, frameSeconds);
                stage.RunAlone(woman, frameSeconds);
            }
            yield return Picture(stage);
        }
    }

    private static void Place(SceneObject woman, float time, float frameSeconds)
    {
        var speed = Math.Clamp(MathF.Min(time * Sprint, Sprint - (time - StopAt) * Brake), 0, Sprint);
        woman.Transform.Rotation = Turn.Euler(0, 90 + 90 * Math.Clamp((time - TurnAt) / TurnSeconds, 0, 1), 0);
        woman.Transform.Position += woman.Transform.Forward * (speed * frameSeconds);
        if (Passes(0)) woman.Get<Animator>()!.CrossFadeSeconds(Running, .2f);
        if (Passes(StopAt + .2f)) woman.Get<Animator>()!.CrossFadeSeconds(Standing, .3f);

        bool Passes(float moment) => time <= moment && time + frameSeconds > moment;
    }

    /// <summary>From her right and behind, against the grass.</summary>
    private static byte[] Picture(Stage stage)
    {
        var woman = stage.Woman.Transform;
        var nape = stage.Woman.FindDeep("Bip01 Head")!.Transform.Position - woman.Forward * .1f;
        return stage.Picture(nape + woman.Right * 2.2f - woman.Forward * 2 + Vector3.UnitY * .7f, nape, fov: 11);
    }
}
