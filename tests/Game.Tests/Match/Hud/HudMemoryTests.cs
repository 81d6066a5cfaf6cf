/*
 * Plays a friendly and measures, in every frame update, how many bytes the listeners for signs and
 * keys, the input sources and the radar allocate. The median over the match must be zero, so
 * single frames may allocate.
 */
using EngineMessages;

namespace Game.Tests.Match.Hud;

public sealed class HudMemoryTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    /// <summary>A new name or a pressed key may take memory; most frames take none.</summary>
    [Fact]
    public void Signs_keys_and_map_take_no_memory_frame_by_frame()
    {
        EasySave.SetInt("match_radar", 1);
        var match = game.StartFriendly();
        MatchListener[] listeners =
        [
            match.GetAIMatchListener<UIPlayerInfo>()!, match.GetAIMatchListener<KeyLegend>()!,
            match.GetAIMatchListener<SlideInput>()!, match.GetAIMatchListener<SetPieceKeys>()!,
        ];
        var radar = match.Owner.GetInChildren<DrawMatchRadar>()!;
        var step = new InputData();
        List<long> taken = [];
        match.frameUpdator += frame =>
        {
            // The counter covers this thread only. The second reading is taken before the list
            // grows, so the test's own bookkeeping stays out of the result.
            var before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var listener in listeners)
            {
                listener.UpdateFrame(frame, 1, match);
                listener.OnUpdate(match);
                listener.GetInputListener()?.HandleInput(step);
            }
            match.keyboardInput.UpdateKeyboardEvents();
            match.keyboardInput.FetchEvents(step);
            match.touchInput.FetchEvents(step);
            radar.UpdateFrame(match.Players);
            taken.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            // Emptied each time, or the events of all frames would pile up in the one step.
            step.Events.Clear();
        };
        game.Until(() => match.matchElapsedTime > 900);
        taken.Sort();
        Assert.InRange(taken.Count, 100, int.MaxValue);
        // Of 101 sorted values the one at index 50 must be zero, so at least 51 frames took
        // nothing.
        Assert.Equal(0, taken[taken.Count / 2]);
    }
}
