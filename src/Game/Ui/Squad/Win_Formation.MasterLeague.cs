/*
 * Switches on a button of the master league once a caller brings the action that opens its view.
 * The player manager's button also puts userFlag away.
 */
namespace HV;

public sealed partial class Win_Formation
{
    /// <summary>The buttons that only a master league has.</summary>
    public SceneObject BtnGroup_ML = null!;

    public Button btnPlayerManager = null!, btnPlayerExp = null!;

    public void ShowPlayerManager(Action openView)
    {
        Offer(btnPlayerManager, openView);
        userFlag.SetActive(false);
    }

    public void ShowPlayerExp(Action openView) => Offer(btnPlayerExp, openView);

    /// <summary>
    /// Each call adds a handler, so call it once for a button.
    /// </summary>
    private static void Offer(Button button, Action openView)
    {
        button.Owner.SetActive(true);
        button.onClick.Add(openView);
    }
}
