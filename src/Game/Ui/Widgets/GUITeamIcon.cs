namespace HV;

/// <summary>A team's flag, badge or shirt.</summary>
public sealed class GUITeamIcon : Component
{
    private RectF rect;

    /// <param name="opp">The shirt is to differ from that of this team, -1 for none.</param>
    public void Fill(TeamsData team, bool isHome, int opp)
    {
        var image = Get<Image>()!;
        // a flag changes the image's size
        if (rect == default) rect = image.Rect.Rect;
        TeamAvatarHelper.MakeTeamLogo(image, team, isHome, rect, opp);
    }

    /// <summary>A row copied from one that shows a flag has the room from before the flag.</summary>
    protected override void OnCopied(Component source) => rect = ((GUITeamIcon)source).rect;
}
