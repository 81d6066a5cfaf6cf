namespace HV;

/// <summary>Finds a place at the height of the grass from which nobody hides a man.</summary>
internal static class Sightlines
{
    public const float GoalX = 55;

    /// <summary>The camera stands so far from the man, within these limits of the pitch.</summary>
    private const float Away = 20, FarthestX = 54, FarthestZ = 37;

    /// <summary>Whoever is less far before the camera is taken out of the picture, unless the camera itself is nearer to the man than this.</summary>
    private const float Foreground = 7, TooNearToHide = 16;

    /// <summary>Men so near to him belong to the scene: they are never taken out, and they cover nothing.</summary>
    private const float NeverHidden = 2, NeverCovers = 1.3f;

    /// <summary>A man at the lens fills the picture; up to the second distance he looks wider by as much as this angle.</summary>
    private const float AtLens = 2.5f, LooksWide = 6, WiderBy = .5729578f;

    /// <summary>Who runs through the picture is too near within so many metres, or within more when he covers the man.</summary>
    private const float TooNear = 9, TooNearBefore = 13, Covers = 1.2f;

    /// <summary>The cosine of the angle to the picture's side.</summary>
    private const float PictureSide = .88f;

    /// <summary>Turns from the line through goal and man, in degrees: behind him, the straightest first.</summary>
    public static IEnumerable<int> Behind => Enumerable.Range(0, 60).Select(static k => k % 2 == 0 ? k / 2 : -(k / 2));

    /// <summary>The same for a look from his side.</summary>
    public static IEnumerable<int> Beside => Enumerable.Range(60, 90).Concat(Enumerable.Range(240, 60));

    public static int Side(float x) => x >= 0 ? 1 : -1;

    /// <summary>1 for a shot from straight before the goal at which the ball left the pitch, less towards the touchlines.</summary>
    public static float Frontal(Vector3 shot, Vector3 sidelinePosition)
    {
        var outwards = -MathF.Sign(sidelinePosition.X);
        var way = new Vector3(shot.X + GoalX * outwards, 0, shot.Z);
        return way == Vector3.Zero ? 0 : outwards * way.X / way.Length();
    }

    /// <summary>The camera's place for the clearest of these turns, and whom it must not show.</summary>
    /// <param name="side">The sign of x of the goal from which the turns count.</param>
    public static (Vector3 Place, List<int> Hidden) Search(Vector3 man, int side, IEnumerable<int> turns, Dictionary<int, Vector3> playersPosition)
    {
        var outwards = Flat(man - new Vector3(GoalX * side, 0, 0));
        var chosen = outwards;
        var best = 1f;
        foreach (var degrees in turns)
        {
            var way = Vector3.Transform(outwards, Turn.Euler(0, degrees, 0));
            var cover = CheckCover(-way, PlaceOf(man, way), man, playersPosition);
            if (cover < best) (chosen, best) = (way, cover);
        }
        var place = PlaceOf(man, chosen);
        return (place, CheckInessentialPlayer(place, -chosen, man, playersPosition));
    }

    public static Vector3 CheckBoundary(Vector3 position) =>
        new(Math.Clamp(position.X, -FarthestX, FarthestX), position.Y, Math.Clamp(position.Z, -FarthestZ, FarthestZ));

    /// <summary>The ids of those who stand behind the camera or close before it.</summary>
    public static List<int> CheckInessentialPlayer(Vector3 cameraPos, Vector3 dir, Vector3 targetPlayer, Dictionary<int, Vector3> playersPosition)
    {
        var foot = cameraPos with { Y = 0 };
        List<int> hidden = [];
        if (Vector3.Distance(foot, targetPlayer) < TooNearToHide) return hidden;
        foreach (var (id, place) in playersPosition)
            if (Vector3.Distance(place, targetPlayer) >= NeverHidden && Vector3.Dot(place - foot, dir) < Foreground) hidden.Add(id);
        return hidden;
    }

    /// <summary>The ids of those who come close before the camera while it follows the man and the ball through these moments.</summary>
    public static HashSet<int> Crossing(Vector3 camera, int man, IEnumerable<Rehearsal.Moment> moments)
    {
        return [.. from moment in moments
            from seen in Followed(moment)
            let look = Flat(seen - camera)
            from place in moment.Places
            where IsInTheWay(place.Value - camera, look)
            select place.Key];

        IEnumerable<Vector3> Followed(Rehearsal.Moment moment) => moment.Places.TryGetValue(man, out var place) ? [place, moment.Ball] : [moment.Ball];

        static bool IsInTheWay(Vector3 way, Vector3 look)
        {
            way.Y = 0;
            var ahead = Vector3.Dot(way, look);
            return ahead > 0 && ((ahead < TooNear && ahead > PictureSide * way.Length()) || (ahead < TooNearBefore && (way - look * ahead).Length() < Covers));
        }
    }

    /// <summary>0 for a clear view, up to 1 when somebody stands in the line of sight or at the lens.</summary>
    public static float CheckCover(Vector3 dir, Vector3 org, Vector3 targetPlayer, Dictionary<int, Vector3> playersPosition)
    {
        var foot = org with { Y = 0 };
        var hidden = CheckInessentialPlayer(foot, dir, targetPlayer, playersPosition);
        var cover = 0f;
        foreach (var (id, place) in playersPosition)
        {
            if (hidden.Contains(id) || Vector3.Distance(place, targetPlayer) <= NeverCovers) continue;
            var distance = Vector3.Distance(foot, place);
            if (distance <= AtLens) return 1;
            var ahead = MathF.Min(Vector3.Dot(Flat(place - foot), dir), 1);
            if (ahead > 0 && distance <= LooksWide) ahead = MathF.Cos(MathF.Acos(ahead) - WiderBy * (1 - distance / LooksWide));
            cover = MathF.Max(cover, ahead);
        }
        return cover;
    }

    private static Vector3 PlaceOf(Vector3 man, Vector3 way) => CheckBoundary((man + Away * way) with { Y = 1 });

    /// <summary>The direction along the grass; none for a way without length.</summary>
    private static Vector3 Flat(Vector3 way) => way is { X: 0, Z: 0 } ? default : Vector3.Normalize(way with { Y = 0 });
}
