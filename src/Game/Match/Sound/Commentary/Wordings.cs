/*
 * Finds the recordings of a line, remembers when each was last used and picks at random among
 * those that are rested. Callers ask HasNew before Take, which marks its choice as said and gives
 * null when none is left.
 */
namespace HV;

/// <summary>Each line can be said in several ways, and none is heard again within two minutes.</summary>
internal sealed class Wordings
{
    private const int Most = 6;
    private const double Memory = 120;

    private readonly Dictionary<CommentaryID, List<Wording>> lines = [];

    public bool HasNew(CommentaryID line) => Of(line).Exists(static wording => wording.IsNew);

    public AudioClip? Take(CommentaryID line)
    {
        if (Of(line).FindAll(static wording => wording.IsNew).RandomGet() is not { } chosen) return null;
        chosen.Said = Clock.Real;
        return chosen.Clip;
    }

    /// <summary>A line without a recording is looked for each time.</summary>
    private List<Wording> Of(CommentaryID line)
    {
        if (lines.TryGetValue(line, out var known)) return known;
        // For vfx_offside_01 these are vfx_offside_01 and vfx_offside_01_2 up to _6. Each file is
        // checked by itself, so a gap in the numbers does no harm.
        var names = Enumerable.Range(1, Most).Select(number => number > 1 ? $"{line}_{number}" : $"{line}");
        var paths = names.Select(static name => $"{Const.CommentatorSoundRoot}{Commentator.language}/{name}.wav");
        List<Wording> found = [.. paths.Where(ResourcesManager.Instance.IsFileExist).Select(static path => new Wording(path))];
        if (found.Count > 0) lines[line] = found;
        else Log.Warn($"clip:{line} doesnt exist");
        return found;
    }

    private sealed class Wording(string path)
    {
        public AudioClip? Clip => field ??= ResourcesManager.Instance.Load<AudioClip>(path);
        /// <summary>
        /// Makes an unused wording count as new even while the clock is still below 120.
        /// </summary>
        public double Said { get; set; } = double.NegativeInfinity;
        public bool IsNew => Clock.Real - Said > Memory;
    }
}
