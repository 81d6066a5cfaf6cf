/*
 * Fills its parts from one competition, league or cup alike, with CompetitionLook choosing colour,
 * trophy and logo.
 */
namespace HV;

/// <summary>Presents a competition: its trophy, logo and name.</summary>
public sealed class CompetitionStage : Component
{
    public ChangeUIColorByCompetition light = null!;
    public TrophySlot trophy = null!;
    public Image logo = null!;
    public Label caption = null!;

    public void Show(IMatchManager competition)
    {
        light.ChangeColor(CompetitionLook.ColorOf(competition));
        trophy.Show(CompetitionLook.TrophyOf(competition));
        // The picture arrives through a callback, which does nothing if the image is gone by then.
        CompetitionLook.ShowLogo(logo, CompetitionLook.LogoOf(competition));
        caption.text = competition.Name;
    }
}
