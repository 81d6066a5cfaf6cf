namespace HV;

/// <summary>A slot of the line-up with whoever has it. The mouse drags him to another one; with keys he is picked up and dropped there.</summary>
public abstract class GUIFormationItem : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    internal const float PickedScale = 1.1f;

    public GUIPlayer guiPlayer = null!;
    public Button btnSelect = null!;

    /// <summary>The card with its marks.</summary>
    public CanvasGroup content = null!;

    /// <summary>Frames him while he is picked up by keys.</summary>
    public SceneObject picked = null!;

    /// <summary>He comes on or goes off.</summary>
    public SceneObject SwitchFlag = null!;

    public SceneObject iconNewPlayer = null!;

    private bool showNewPlayerTip;

    public ClubPlayer? player { get; internal set; }
    public UIRole UIRole { get; private set; } = UIRole.SUB;

    public bool isMyTeam => group.isMyTeam;

    /// <summary>The goalkeeper's slot is never dragged, but others can be dropped on it. Whoever can't come on stays on the bench.</summary>
    public bool CanDrage => isMyTeam && UIRole != UIRole.GK && (IsStarter || group.HasPlaceFor(this));

    internal bool IsStarter => UIRole != UIRole.SUB;

    protected Win_Formation group { get; private set; } = null!;

    /// <summary>A new player is marked this once.</summary>
    public void Initialize(ClubPlayer? player, UIRole pos, Win_Formation group)
    {
        this.player = player;
        this.group = group;
        UIRole = pos;
        showNewPlayerTip = player is { IsNewPlayer: true };
        player?.IsNewPlayer = false;
        UpdateRevisedFormationUI();
        // the mark goes when the card is next drawn
        showNewPlayerTip = false;
    }

    /// <summary>As the formation has it.</summary>
    public virtual void UpdateRevisedFormationUI()
    {
        guiPlayer.Owner.SetActive(player != null);
        SwitchFlag.SetActive(player != null && group.ShowSwitchFlag(player));
        UpdateNewPlayerTip();
        if (player == null) return;
        ShowOn(guiPlayer);
        guiPlayer.SetMaskVisable(player.IsInjury || !CheckSwitchable());
    }

    /// <summary>With the places that he may take, while somebody is on his way to another one.</summary>
    public virtual void UpdateOriginalFormationUI() { }

    /// <summary>Called for every slot while somebody is on his way.</summary>
    /// <param name="position">The natural one of that man.</param>
    public virtual void OnCovered(bool covered, UIPosition position) { }

    /// <summary>Whether he may be taken off, or brought on.</summary>
    public abstract bool CheckSwitchable();

    public void UpdateNewPlayerTip() => iconNewPlayer.SetActive(showNewPlayerTip);
    public void SetVisable(bool visable) => content.alpha = visable ? 1 : 0;

    /// <summary>Opens his detail card.</summary>
    public void OnClick()
    {
        if (player == null) return;
        UpdateNewPlayerTip();
        if (group.InMatch(player) is { } inMatch) PlayerDetailInfoViewer.ShowPlayerInfo(this, inMatch, IsStarter, isMyTeam);
        else PlayerDetailInfoViewer.ShowPlayerInfo(this, player, IsStarter, isMyTeam);
    }

    public void DoPlayerStateAnimation()
    {
        if (guiPlayer.Owner.Active) guiPlayer.DoStateAnimation();
    }

    public void DoPlayerRestoreStamina()
    {
        if (player == null) return;
        if (group.InMatch(player) is { } inMatch) guiPlayer.DoStaminaAnimation(inMatch);
        else guiPlayer.DoStaminaAnimation(player);
    }

    public void OnPointerClick(Pointer p)
    {
        if (p.Id < 0 || group.drag.IsHeldByKeys) group.drag.Press(this);
        else Tap();
    }

    public virtual void OnBeginDrag(Pointer p) => OnBeginDrag(p, resetPlayerDetailInfo: true);

    /// <param name="resetPlayerDetailInfo">Puts the detail cards away, which would cover the places to aim at.</param>
    public void OnBeginDrag(Pointer p, bool resetPlayerDetailInfo)
    {
        if (resetPlayerDetailInfo) PlayerDetailInfoViewer.Reset();
        group.drag.Begin(this, p);
    }

    public virtual void OnDrag(Pointer p) => group.drag.Follow(p);
    public virtual void OnEndDrag(Pointer p) => group.drag.End();

    /// <summary>Shows the slot's player on a card.</summary>
    internal void ShowOn(GUIPlayer card)
    {
        if (group.InMatch(player!) is { } inMatch) card.UpdateUI(inMatch, IsStarter, isMyTeam);
        else card.UpdateUI(player!, IsStarter, isMyTeam);
    }

    internal void ShowPicked(bool on)
    {
        picked.SetActive(on);
        Grow(on);
    }

    /// <summary>Whether a card that is held at this pixel aims at the slot.</summary>
    internal virtual bool Contains(Vector2 point) => Owner.Active && Owner.Rect.Contains(point);

    /// <summary>How far this pixel is from the slot's edge, in units of the canvas.</summary>
    internal float DistanceTo(Vector2 point)
    {
        var (at, box) = (Owner.Rect.ToLocal(point), Owner.Rect.Rect);
        return Vector2.Distance(at, Vector2.Clamp(at, box.Min, box.Max));
    }

    protected void Grow(bool on) => content.Transform.LocalScale = new Vector3(on ? PickedScale : 1);

    protected void Tap()
    {
        group.OnSelectItem(this);
        OnClick();
    }

    protected override void Awake() => btnSelect.onFocus.Add(() =>
    {
        group.OnSelectItem(this);
        group.drag.Aim(this);
    });
}
