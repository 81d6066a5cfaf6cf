/*
 * Draws fifteen pictures of a match on one canvas, row by row, and saves them. Write first plays
 * on to the wanted step. For each picture it then draws the pitch, moves the match on while
 * dotting the ball's way, and puts the men on top as they stand at the end. Find can supply the
 * starting step, but it plays its match up to there, so the film needs another match with the same
 * course.
 */
namespace MatchBatch;

/// <summary>A stretch of a match as pictures from above, with the ball's way since the picture before.</summary>
internal static class FilmStrip
{
    private const int Columns = 3, Rows = 5, Scale = 5, Wide = 118 * Scale, High = 78 * Scale;

    public static void Write(Match match, int from, int every, string path, Action? advance = null)
    {
        // A caller may pass its own way to move on, which has to raise match.Now or the loop below
        // never ends.
        advance ??= () => Advance(match);
        while (match.Now < from) advance();
        var canvas = new Canvas(Columns * Wide, Rows * High);
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Picture 4 lies in the second column and second row, at 590, 390.
            int x = i % Columns * Wide, y = i / Columns * High;
            Pitch(canvas, x, y);
            for (var step = 0; step < every; step++)
            {
                advance();
                // Every second step leaves a dot that grows with the ball's height: radius 1 on
                // the ground, 1.8 at 2 m.
                if (step % 2 == 0) canvas.Disc(X(match.Ball.Position.X, x), Y(match.Ball.Position.Y, y), 1 + match.Ball.Position.Z * 0.4f, 0xE0D080);
            }
            Men(canvas, match, x, y);
        }
        canvas.Save(path);
    }

    /// <summary>The step in which a message is sent for the first time after another step.</summary>
    public static int Find(Match match, OpCode code, int from)
    {
        while (!match.Periods.Over)
        {
            // Cleared before the step, so a match found here is from this step alone. If the
            // message never comes, the last step of the match is returned.
            match.Events.Clear();
            match.Step();
            if (match.Now > from && match.Events.Exists(e => e.Code == code)) break;
        }
        return match.Now;
    }

    private static void Advance(Match match)
    {
        match.Step();
        match.Events.Clear();
    }

    /// <summary>
    /// The middle of the pitch falls on the middle of the 118 m picture: x -55 gives 20 pixels from
    /// its left edge.
    /// </summary>
    private static float X(float x, int left) => left + (x + 59) * Scale;

    /// <summary>
    /// Pictures count downwards while the pitch's y counts upwards, so y is turned over.
    /// </summary>
    private static float Y(float y, int top) => top + (39 - y) * Scale;

    private static void Pitch(Canvas canvas, int x, int y)
    {
        canvas.Fill(x, y, x + Wide - 2, y + High - 2, 0x2E7D3A);
        void Box(float x0, float y0, float x1, float y1)
        {
            canvas.Line(X(x0, x), Y(y0, y), X(x1, x), Y(y0, y), 0xCCDDCC);
            canvas.Line(X(x0, x), Y(y1, y), X(x1, x), Y(y1, y), 0xCCDDCC);
            canvas.Line(X(x0, x), Y(y0, y), X(x0, x), Y(y1, y), 0xCCDDCC);
            canvas.Line(X(x1, x), Y(y0, y), X(x1, x), Y(y1, y), 0xCCDDCC);
        }
        Box(-55, -36, 55, 36);
        // The right edge of this half is the halfway line.
        Box(-55, -36, 0, 36);
        foreach (var end in new[] { -1, 1 })
        {
            Box(end * 55, -20.15f, end * 38.5f, 20.15f);
            Box(end * 55, -3.66f, end * 57.3f, 3.66f);
        }
    }

    private static void Men(Canvas canvas, Match match, int x, int y)
    {
        foreach (var man in match.Men)
        {
            if (man.Off) continue;
            float px = X(man.Position.X, x), py = Y(man.Position.Y, y);
            // Shows where he would be in 0.6 s at his present speed. Drawn first, so the discs
            // cover its start.
            canvas.Line(px, py, px + man.Velocity.X * Scale * 0.6f, py - man.Velocity.Y * Scale * 0.6f, 0x101010);
            var colour = man.IsKeeper ? 0xFF9020 : man.Side.Index == 0 ? 0xE03030 : 0x3050E0;
            // The larger disc shows only as a rim around the smaller one, white for the man with
            // the ball.
            canvas.Disc(px, py, 5, match.Owner == man ? 0xFFFFFF : colour);
            canvas.Disc(px, py, 3.6f, colour);
        }
        canvas.Disc(X(match.Ball.Position.X, x), Y(match.Ball.Position.Y, y), 2.6f, 0xFFFFFF);
    }
}
