namespace HV;

/// <summary>The two teams, and between them the trophy that they play for.</summary>
public sealed class KickOffPanel : Component
{
    public RawImage cup = null!;
    public Label competition = null!;
    public KickOffSide Home = null!, Away = null!;

    public void Show(CupMatchBase match, string trophy)
    {
        Owner.SetActive(true);
        competition.text = match.MatchManager.Name;
        Home.Fill(match, isHome: true);
        Away.Fill(match, isHome: false);
        cup.Enabled = false;
        TrophyPicGenerater.Instance.GetProfilePic(trophy, ShowCup);
    }

    /// <summary>The picture may come when the banner has gone.</summary>
    private void ShowCup(Texture? picture, RectF part)
    {
        if (!cup.Alive()) return;
        cup.texture = picture;
        cup.uvRect = part;
        cup.Enabled = picture != null;
    }
}
