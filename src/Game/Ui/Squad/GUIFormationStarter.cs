namespace HV;

/// <summary>A role on the pitch.</summary>
public sealed class GUIFormationStarter : GUIFormationItem
{
    /// <summary>So much worse he may be here than at his own position before a sign tells it.</summary>
    private const int Tolerated = 4;

    /// <summary>Marks a place that nobody has.</summary>
    public SceneObject bound = null!;

    /// <summary>He plays out of position.</summary>
    public SceneObject posTip = null!;

    public Label posName = null!;

    private UIPosition Position => FormationTool.ConvertUIRoleToUIPosition(UIRole);

    public override void UpdateRevisedFormationUI()
    {
        base.UpdateRevisedFormationUI();
        Owner.SetActive(player != null);
        bound.SetActive(false);
        posTip.SetActive(player != null && group.isMyTeam && Position != player.position[0] && player.Rating(UIRole.SUB) - player.Rating(UIRole) > Tolerated);
        posName.text = Position.ToString();
        Place(getPostion(IsRevised: true));
    }

    public override void UpdateOriginalFormationUI()
    {
        // these stand where the attacking midfielders do
        Owner.SetActive(UIRole is not (UIRole.LF or UIRole.CF or UIRole.RF));
        bound.SetActive(player == null);
        posTip.SetActive(false);
        posName.text = "";
        Place(getPostion(IsRevised: false));
    }

    /// <param name="IsRevised">As the formation has it, else among all places.</param>
    public Vector2 getPostion(bool IsRevised) =>
        IsRevised ? FormationTool.ConvertUIRoleToAIRole(UIRole, group.formation).Position : FormationTool.getUIRole2DPos(UIRole);

    /// <summary>Lines farther up the pitch are seen narrower and farther apart.</summary>
    private void Place(Vector2 place)
    {
        var x = place.X switch { < -.9f => -1, < -.6f => -.58f, < -.2f => -.21f, < .2f => .16f, < .6f => .48f, _ => .8f };
        var (filed, depth) = (((RectTransform)Owner.Rect.Parent!).Size, (x + 1) / 2);
        Owner.Rect.AnchoredPosition = new Vector2(-.5f * place.Y * (filed.X - 410 * depth), .5f * x * (filed.Y + 100 * depth));
    }
}
