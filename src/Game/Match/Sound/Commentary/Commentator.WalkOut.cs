namespace HV;

public sealed partial class Commentator
{
    /// <summary>Seconds in which only the crowd is heard.</summary>
    private const float Rest = 5;

    /// <summary>Talks while the teams walk out.</summary>
    private Routine? preview;

    /// <summary>Whoever skips the scene hears no more of it. A pause only interrupts it.</summary>
    private void FollowWalkOut(CupMatchBase fixture, AIMatchState state)
    {
        if (state == AIMatchState.March_In) preview ??= Run(Preview(fixture));
        else if (state != AIMatchState.Pause && preview is { Done: false })
        {
            preview.Stop();
            BreakOff();
        }
    }

    private IEnumerator Preview(CupMatchBase fixture)
    {
        AudioClip?[] names = [NameOf(fixture.homeTeam, "home"), NameOf(fixture.awayTeam, "away")];
        if (names is [{ }, { }])
        {
            yield return AfterRest();
            Say(CommentaryID.vfx_teams_01, 3);
            foreach (var name in names)
            {
                yield return Silence();
                if (SoundEffect.Instance.SoundOn) Speak(name);
            }
        }
        for (var line = 0; line < 2; line++)
        {
            yield return AfterRest();
            Say(CommentaryID.vfx_walk_out_01, 6);
        }
    }

    private WaitUntil Silence() => new(() => !audioSource.IsPlaying);

    private IEnumerator AfterRest()
    {
        yield return Silence();
        yield return new WaitSeconds(Rest);
    }

    /// <summary>None when the name is the user's own or no commentator could say it.</summary>
    private static AudioClip? NameOf(TeamsData team, string side)
    {
        if (team.TeamName.isCustomName) return null;
        // women's teams are called like the men's
        var key = team.TeamName.StrKey.Replace("_W", "").Replace(' ', '_');
        var path = $"{Const.CommentatorSoundRoot}{language}/vfx_{side}_{key}.wav";
        return ResourcesManager.Instance.IsFileExist(path) ? ResourcesManager.Instance.Load<AudioClip>(path) : null;
    }
}
