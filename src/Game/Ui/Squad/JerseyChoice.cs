/*
 * Draws one kit, marks it when it is chosen and calls back when its toggle goes on.
 */
namespace HV;

/// <summary>One kit of the kit dialog.</summary>
public sealed class JerseyChoice : Component
{
    /// <summary>The kit takes this share of its box.</summary>
    private const float KitShare = .8f;

    public Toggle toggle = null!;
    public SceneObject iconBg = null!, chosenMark = null!;

    public void Fill(int kit, TeamsData team, bool isChosen, Action choose)
    {
        var box = iconBg.Rect.Rect;
        TeamAvatarHelper.MakeTeamLogo(iconBg, kit, team, isGK: false, box with { Width = box.Width * KitShare, Height = box.Height * KitShare });
        // On a refill the former handler is still attached here, so the state is set quietly
        // before the handlers are exchanged.
        toggle.SetQuiet(isChosen);
        chosenMark.SetActive(isChosen);
        toggle.onChange.Clear();
        toggle.onChange.Add(on =>
        {
            chosenMark.SetActive(on);
            if (on) choose();
        });
    }
}
