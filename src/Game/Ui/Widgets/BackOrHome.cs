namespace HV;

/// <summary>The two faces of a button that leads one step back, or to the main menu.</summary>
public sealed class BackOrHome : Component
{
    public SceneObject back = null!, home = null!;

    public void Show(bool isHome)
    {
        Owner.SetActive(true);
        back.SetActive(!isHome);
        home.SetActive(isHome);
    }
}
