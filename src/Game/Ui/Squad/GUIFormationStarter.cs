namespace HV;

/// <summary>A role on the pitch.</summary>
public sealed class GUIFormationStarter : GUIFormationItem
{
    /// <summary>So much worse he may be here than at his own position before a sign tells it.</summary>
    private const int Tolerated = 4;

    private const float CoveredScale = 1.3f;

    private static readonly Color Unskilled = new(.5f, .5f, .5f);

    /// <summary>The marker of a free place, and the one around a card.</summary>
    private static readonly Vector2 Disc = new(64), Frame = new(118, 124);

    /// <summary>Marks the role while somebody is on his way, and says how well it suits him.</summary>
    public CutRect bound = null!;

    /// <summary>The position's name on a free place.</summary>
    public Label freeName = null!;

    public Tween_Breathing pulse = null!;

    /// <summary>He plays out of position.</summary>
    public SceneObject posTip = null!;

    public Label posName = null!;

    private UIPosition Position => FormationTool.ConvertUIRoleToUIPosition(UIRole);

    public override void UpdateRevisedFormationUI()
    {
        base.UpdateRevisedFormationUI();
        Owner.SetActive(player != null);
        bound.Owner.SetActive(false);
        pulse.Enabled = false;
        posTip.SetActive(player != null && isMyTeam && Position != player.position[0] && player.Rating(UIRole.SUB) - player.Rating(UIRole) > Tolerated);
        posName.text = GUIPlayer.PositionName(Position);
        Place(getPostion(IsRevised: true));
    }

    public override void UpdateOriginalFormationUI()
    {
        var freePlaces = group.drag.OffersFreePlaces;
        // these stand where the attacking midfielders do
        Owner.SetActive(player != null || (UIRole is not (UIRole.LF or UIRole.CF or UIRole.RF) && group.drag.Offers(UIRole)));
        bound.Owner.SetActive(true);
        bound.Rect.SizeDelta = player == null ? Disc : Frame;
        bound.round = player == null ? Disc.X / 2 : 0;
        freeName.text = player == null ? GUIPlayer.PositionName(Position) : "";
        posTip.SetActive(false);
        posName.text = "";
        Place(getPostion(IsRevised: !freePlaces));
    }

    public override void OnCovered(bool covered, UIPosition position)
    {
        bound.color = covered ? Color.White : CheckSkilledPosition(position);
        bound.Transform.LocalScale = new Vector3(covered ? CoveredScale : 1);
        pulse.Enabled = !covered && position == Position;
    }

    public Color CheckSkilledPosition(UIPosition position) => position == Position ? Color.White : Unskilled;

    public override bool CheckSwitchable() => player is not { RedCard: > 0 };

    /// <param name="IsRevised">As the formation has it, else among all places.</param>
    public Vector2 getPostion(bool IsRevised) =>
        IsRevised ? FormationTool.ConvertUIRoleToAIRole(UIRole, group.formation).Position : FormationTool.getUIRole2DPos(UIRole);

    /// <summary>Lines farther up the pitch are seen narrower and farther apart.</summary>
    private void Place(Vector2 place)
    {
        var x = place.X switch { < -.9f => -1, < -.6f => -.58f, < -.2f => -.21f, < .2f => .16f, < .6f => .48f, _ => .8f };
        var filed = ((RectTransform)Owner.Rect.Parent!).Size;
        var depth = (x + 1) / 2;
        Owner.Rect.AnchoredPosition = new Vector2(-.5f * place.Y * (filed.X - 410 * depth), .5f * x * (filed.Y + 100 * depth));
    }
}
