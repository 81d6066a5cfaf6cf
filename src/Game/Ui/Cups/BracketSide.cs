namespace HV;

/// <summary>A team's place in the bracket, with the line that leads from it to the next round.</summary>
public sealed class BracketSide : Component
{
    private const float ShareBeforeTurn = .6f, Lean = 4.8f;

    private static readonly Vector2 UsersSize = new(135, 80), OthersSize = new(116, 70), EmptySize = new(133, 83);
    private static readonly Color Dim = new(.8f, .8f, .8f, .15f);

    public Image flag = null!;
    public Label teamName = null!;
    public SceneObject select = null!, bound = null!, beaten = null!;

    /// <summary>The line leads away from the flag and turns up or down; on the home side it turns again, to the next flag.</summary>
    public Image line = null!, upright = null!;
    public Image? onward;

    public void Show(TeamsData team, bool isUsers)
    {
        CompetitionLook.ShowLogo(flag, team.flag);
        flag.color = Color.White;
        flag.Rect.SizeDelta = isUsers ? UsersSize : OthersSize;
        select.SetActive(isUsers);
        bound.SetActive(!isUsers);
        teamName.text = team.RealName;
    }

    /// <summary>The way of the user and of each winner is bright.</summary>
    public void Show(TeamsData team, CupMatchBase match)
    {
        var isUsers = team == match.UserTeam;
        var isBright = isUsers || team == match.GetWinner();
        Show(team, isUsers);
        beaten.SetActive(match.isFinished && team != match.GetWinner());
        Light(line, isBright);
        Light(upright, isBright);
        // the last piece carries the winner on, whichever side he was
        Light(onward, isBright || match.isFinished || match.UserTeam != null);
    }

    public void ShowEmpty()
    {
        flag.sprite = TeamsProto.GetNationIcon("00frame");
        flag.Rect.SizeDelta = EmptySize;
        bound.SetActive(false);
        foreach (var piece in (Image?[])[line, upright, onward]) Light(piece, isBright: false);
    }

    /// <summary>Sizes the pieces of the line so that it reaches a flag of the next round.</summary>
    public void CalculateLineLength(SceneObject window, BracketSide target, bool isRight)
    {
        var from = Util.CalculateRelativePosition(window, flag.Owner);
        var to = Util.CalculateRelativePosition(window, target.flag.Owner);
        var side = isRight ? 1 : -1;
        var gap = MathF.Abs(from.X + side * flag.Rect.Rect.X - to.X + side * target.flag.Rect.Rect.X);
        SetLength(line, gap * ShareBeforeTurn - upright.Rect.Size.Y / 4);
        SetLength(upright, MathF.Abs(from.Y - to.Y) + upright.Rect.Size.Y / 2);
        if (onward != null) SetLength(onward, gap * (1 - ShareBeforeTurn) - onward.Rect.Size.Y / 4 - side * Lean);
    }

    private static void SetLength(Image piece, float length) => piece.Rect.SizeDelta = piece.Rect.SizeDelta with { X = length };

    private static void Light(Image? piece, bool isBright)
    {
        if (piece == null) return;
        piece.sprite = isBright ? GUICommonListItem.GetSpriteFromCache("cup_line") : null;
        piece.color = isBright ? Color.White : Dim;
    }
}
