namespace HV;

/// <summary>A place of the line-up, on the pitch or on the bench, with whoever has it. He is picked up and dropped by two presses or by a drag.</summary>
public sealed class GUIFormationItem : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float PickedScale = 1.1f;

    public GUIPlayer guiPlayer = null!;
    public Button btnSelect = null!;

    /// <summary>Frames him while he is picked up.</summary>
    public SceneObject picked = null!;

    /// <summary>He comes on or goes off.</summary>
    public SceneObject SwitchFlag = null!;

    /// <summary>The name of the place; on the bench there is none.</summary>
    public Label? posName;

    /// <summary>A free place to which a player can be moved.</summary>
    public SceneObject? bound;

    private Win_Formation window = null!;

    public ClubPlayer? player { get; private set; }
    public UIRole UIRole { get; private set; }

    public void Initialize(Win_Formation window, ClubPlayer? player, UIRole role)
    {
        (this.window, this.player, UIRole) = (window, player, role);
        btnSelect.onClick.Clear();
        btnSelect.onClick.Add(() => window.Press(this));
        guiPlayer.Owner.SetActive(player != null);
        bound?.SetActive(player == null);
        SwitchFlag.SetActive(player != null && window.Changes(player));
        if (player == null) return;
        if (window.InMatch(player) is { } inMatch) guiPlayer.UpdateUI(inMatch, role != UIRole.SUB, window.ShowsOwnTeam);
        else guiPlayer.UpdateUI(player, role != UIRole.SUB, window.ShowsOwnTeam);
        guiPlayer.SetMaskVisable(!window.CanPlay(player));
    }

    public void ShowPicked(bool on)
    {
        picked.SetActive(on);
        Transform.LocalScale = new Vector3(on ? PickedScale : 1);
    }

    public void OnBeginDrag(Pointer p) => window.PickUp(this);

    public void OnDrag(Pointer p) => window.Drag(p);

    public void OnEndDrag(Pointer p) => window.Drop(p.Over?.GetInParents<GUIFormationItem>());
}
