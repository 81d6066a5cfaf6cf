namespace HV;

/// <summary>A slot of the line-up with whoever has it. The mouse drags him to another one; with keys he is picked up and dropped there.</summary>
public abstract class GUIFormationItem : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    private const float PickedScale = 1.1f;

    public GUIPlayer guiPlayer = null!;
    public Button btnSelect = null!;

    /// <summary>Frames him while he is picked up.</summary>
    public SceneObject picked = null!;

    /// <summary>He comes on or goes off.</summary>
    public SceneObject SwitchFlag = null!;

    public ClubPlayer? player { get; internal set; }
    public UIRole UIRole { get; private set; }

    public bool isMyTeam => group.isMyTeam;

    protected Win_Formation group { get; private set; } = null!;

    /// <summary>The goalkeeper's slot is never dragged, but others can be dropped on it.</summary>
    public bool CanDrage => group.isMyTeam && UIRole != UIRole.GK && player is { RedCard: 0 } && (UIRole != UIRole.SUB || group.CheckSwitchable(player));

    public void Initialize(ClubPlayer? player, UIRole pos, Win_Formation group)
    {
        (this.player, UIRole, this.group) = (player, pos, group);
        UpdateRevisedFormationUI();
    }

    /// <summary>As the formation has it.</summary>
    public virtual void UpdateRevisedFormationUI()
    {
        guiPlayer.Owner.SetActive(player != null);
        SwitchFlag.SetActive(player != null && group.ShowSwitchFlag(player));
        if (player == null) return;
        if (group.InMatch(player) is { } inMatch) guiPlayer.UpdateUI(inMatch, UIRole != UIRole.SUB, group.isMyTeam);
        else guiPlayer.UpdateUI(player, UIRole != UIRole.SUB, group.isMyTeam);
        guiPlayer.SetMaskVisable(!group.CheckSwitchable(player));
    }

    /// <summary>With all free places, while somebody is on his way to another one.</summary>
    public virtual void UpdateOriginalFormationUI() { }

    public void ShowPicked(bool on)
    {
        picked.SetActive(on);
        Transform.LocalScale = new Vector3(on ? PickedScale : 1);
    }

    public void OnPointerClick(Pointer p)
    {
        if (p.Id < 0) group.Press(this);
        else group.OnSelectItem(this);
    }

    public void OnBeginDrag(Pointer p) => OnBeginDrag(p, resetPlayerDetailInfo: true);

    public void OnBeginDrag(Pointer p, bool resetPlayerDetailInfo)
    {
        if (resetPlayerDetailInfo) PlayerDetailInfoViewer.Reset();
        group.PickUp(this);
    }

    public void OnDrag(Pointer p) => group.Drag(p);
    public void OnEndDrag(Pointer p) => group.Drop();

    protected override void Awake() => btnSelect.onFocus.Add(() => group.OnSelectItem(this));
}
