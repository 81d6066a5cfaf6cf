namespace HV;

/// <summary>Warns of an injured starter; its button leads on.</summary>
public sealed class Win_CheckInjured : WindowBase
{
    public Button btnFormation = null!;

    public void Fill(Action action)
    {
        btnFormation.onClick.Add(Close);
        btnFormation.onClick.Add(action);
    }

    public void CloseWindow() => Close();
}
