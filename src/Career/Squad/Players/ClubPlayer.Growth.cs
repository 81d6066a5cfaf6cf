using Schema.Rules;
using Srv;

namespace HV;

public partial class ClubPlayer
{
    private const int HighestGrown = 94;

    public PlayerExp? GetExp() => archives.Experience;

    /// <summary>The groups with the way to the next point as a fraction.</summary>
    public override Hexagram GetHexagram(bool isGK)
    {
        var summary = base.GetHexagram(isGK);
        return archives.Experience is { } exp ? summary.Plus(ConvertExp2Hexagram(exp, isGK), 1f / ExperiencePerPoint) : summary;
    }

    /// <summary>Adds experience; each ability changes by one point at most, the rest counts later.</summary>
    public void AddExp(PlayerExp exp)
    {
        var experience = exp.Values();
        var counters = experience.Each();
        if (archives.Experience is { } before)
        {
            var old = before.Values();
            for (var i = 0; i < counters.Length; i++) counters[i] += old.Each()[i];
        }
        else
        {
            // A head start, so that abilities don't all rise in the same match.
            foreach (ref var counter in counters) counter += Rng.Shared.Range(2000, 3000);
        }

        var grown = Attributes;
        if (Grow(grown.Each(), counters)) Learn(grown);
        archives.Experience = experience.ToExperience();
        Save();
    }

    /// <summary>Brings a retired player back as a new one with the abilities of a template.</summary>
    public void Rebirth(PlayerExp offset, int newAge, Player template)
    {
        var detail = archives.DetailData ??= NewDetail();
        detail.YOB = playerManager.GetCurrentYear() - newAge;
        archives.Experience = new PlayerExp();
        var abilities = template.Attributes;
        var change = offset.Values();
        for (var i = 0; i < change.Each().Length; i++) abilities.Each()[i] = Changed(abilities.Each()[i], change.Each()[i] / ExperiencePerPoint);
        Learn(abilities);
        archives.StaticRating = targetRating = MainRating;
        Save();
    }

    /// <summary>A retired player starts without it if he comes back, and until then it would only fill the save.</summary>
    internal void ForgetExperience() => archives.Experience = null;

    private static int Changed(int ability, int by) => Math.Max(ability + by, Math.Min(ability, LowestAbility));

    private static bool Grow(Span<int> abilities, Span<int> counters)
    {
        var changed = false;
        for (var i = 0; i < counters.Length; i++)
        {
            if (counters[i] is >= 0 and < ExperiencePerPoint) continue;
            var up = counters[i] > 0;
            counters[i] -= up ? ExperiencePerPoint : -ExperiencePerPoint;
            abilities[i] = up ? Math.Min(abilities[i] + 1, HighestGrown) : Changed(abilities[i], -1);
            changed = true;
        }
        return changed;
    }

    private void Learn(in PlayerAttributes abilities)
    {
        Attributes = abilities;
        archives.DetailData?.Store(abilities);
    }
}
