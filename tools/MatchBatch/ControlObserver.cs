using System.Numerics;

namespace MatchBatch;

/// <summary>
/// Watches what a user calls bad control: men given to him out of the picture or taken from him in a duel, kicks that don't come, keys of the wrong side.
/// </summary>
internal sealed class ControlObserver(Match match, MatchRecord record)
{
    /// <summary>Metres from the ball beyond which a man is out of the picture, and within which the user's man is in a duel for it.</summary>
    private const float Far = 25, Near = 4;

    /// <summary>Steps after which a kick should have come, and in which keys that change back have flickered.</summary>
    private const int Patience = 30, Flicker = 60;

    private Man? selected, kicker;
    private bool presses, attacks = true;
    private int pressedAt, askedAt, releasedAt, lostAt, changedAt;

    /// <summary>What the user does next.</summary>
    public void Note(InputData input)
    {
        foreach (var wish in input.Events)
        {
            if (wish.Type is not (InputEventType.KeyDown or InputEventType.KeyUp)) continue;
            var down = wish.Type == InputEventType.KeyDown;
            if (wish.Func == InputFunction.Pressure) (presses, pressedAt) = (down, down ? match.Now : pressedAt);
            if (wish.Func is not (InputFunction.Shortpass or InputFunction.Longpass or InputFunction.Highpass or InputFunction.Shot)) continue;
            if (!down) releasedAt = Math.Min(releasedAt, match.Now);
            // A key hit just after that for pressing was still meant to win the ball.
            else if (match.Live && match.Owner is { } man && man == match.User.Selected && match.Now - pressedAt > Patience) Ask(man);
        }
    }

    private void Ask(Man man)
    {
        (kicker, askedAt, releasedAt) = (man, match.Now, int.MaxValue);
        record.KicksAsked++;
    }

    public void Step()
    {
        if (match.User.Selected != selected) NoteMan(selected, match.User.Selected);
        selected = match.User.Selected;
        if (kicker is not null) FollowKick(kicker);
        NoteKeys();
    }

    private void NoteMan(Man? before, Man? now)
    {
        if (before is null || now is null || !match.Live) return;
        record.Switches++;
        // From a corner the camera shows the box.
        if (Gap(now) > Far && match.Flight is not { Open: true, Restart: GameMode.Corner }) record.FarSwitches++;
        var passed = match.Flight.Open && match.Flight.Kicker!.Side == now.Side;
        if (presses && !passed && match.Owner != now && match.Holder != now && Gap(before) < Near) record.DuelSwitches++;
    }

    private float Gap(Man man) => Vector2.Distance(man.Position, match.Ball.Ground);

    private void FollowKick(Man man)
    {
        var kicked = match.Flight.Kicker == man && match.Flight.Since >= askedAt;
        var blocked = kicked && match.LastToucher!.Side != man.Side;
        var deaf = !kicked && match.Now - (long)releasedAt >= Patience;
        if (blocked) record.BlockedKicks++;
        if (deaf) record.DeafKicks++;
        if (blocked || deaf || !match.Live || (kicked ? match.Now - match.Flight.Since > Patience : match.Owner != man)) kicker = null;
    }

    private void NoteKeys()
    {
        foreach (var happened in match.Events)
        {
            if (happened.Code != OpCode.ScTeamOffDefTransition || attacks == (happened.B == 1)) continue;
            attacks = happened.B == 1;
            if (match.Live && match.Now - changedAt < Flicker) record.KeyFlickers++;
            if (match.Live && !attacks) record.KeyLag.Add((match.Now - lostAt) * Ball.Step);
            changedAt = match.Now;
        }
        // It is lost from the touch after which nobody of his side gets it back.
        if (!match.Live || match.LastToucher?.Side.Index == 0) lostAt = match.Now + 1;
    }
}
