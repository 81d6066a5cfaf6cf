/*
 * Plays the scene after a half-time and a full-time whistle with eight seeds each, and watches the
 * men through the main camera. IsAwkward judges one man in one frame. The test adds up such frames
 * for each name, and a seed fails if somebody stays awkward for half a second or more.
 */
using Support.Cutscenes;

namespace Game.Tests.Match.Cutscenes;

public sealed class LeavingPitchTests : IDisposable
{
    private const float Frame = .05f;

    private readonly PlayedMatch game = new() { WatchesScenes = true };

    public void Dispose() => game.Dispose();

    /// <summary>Whatever ways the men draw.</summary>
    [Theory]
    [InlineData(OpCode.ScSfxHalfTime)]
    [InlineData(OpCode.ScSfxFullTime)]
    public void After_the_whistle_nobody_fills_the_picture_and_no_arm_hangs_in_from_its_edge(OpCode whistle)
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = new StagedMatch(FriendlyMatchManager.Instance.GetNextMatch()!, () => game.Host.Run(1, Frame));
        match.Play();
        for (var seed = 1; seed <= 8; seed++)
        {
            match.Director.Luck = new Rng(seed);
            match.Director.HandleMessage(whistle, message: null, match.Game);
            Dictionary<string, int> faults = [];
            // The scene is judged before each step, until the director reports no timeline; only
            // then may the next seed send the whistle again.
            for (; match.Scene != TimelineType.None; match.Step())
                foreach (var man in match.Director.PlayerCtrs.Where(IsAwkward)) faults[man.Owner.Name] = faults.GetValueOrDefault(man.Owner.Name) + 1;
            // At .05 s a frame, nine awkward frames (.45 s) pass and ten fail.
            Assert.True(faults.Values.All(static frames => frames * Frame < .5f), $"{seed}: {string.Join(", ", faults)}");
        }
    }

    /// <summary>He is larger than the picture, or it shows a limb of him and not his body.</summary>
    private static bool IsAwkward(TimelinePlayerControler man)
    {
        const float height = 1.85f, large = .7f, tooLarge = 1.35f;
        if (!man.Owner.Active || !man.Get<PlayerRender>()!.IsSeen) return false;
        var lens = Platform.Camera.Main!;
        // Half his height as a share of half the picture's height, so at 1 he is as tall as the
        // picture. Behind the lens Z is negative, and so is the size, which rules him out.
        var size = height / 2 * lens.Projection.M22 / Vector3.Transform(man.Spine.Position, lens.View).Z;
        return size > large && man.Bones.body.Skip(1).Any(IsInPicture) && (size > tooLarge || !IsInPicture(man.Spine));

        bool IsInPicture(Transform part)
        {
            var seen = Vector3.Transform(part.Position, lens.View);
            return MathF.Abs(seen.X) * lens.Projection.M11 < seen.Z && MathF.Abs(seen.Y) * lens.Projection.M22 < seen.Z;
        }
    }
}
