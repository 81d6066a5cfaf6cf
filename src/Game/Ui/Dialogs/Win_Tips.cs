namespace HV;

/// <summary>A short message that goes by itself. Opened as a cover it leaves the keys to the window below.</summary>
public sealed class Win_Tips : WindowBase
{
    public StringID text = null!;

    public override void OnOpen(object? parameter)
    {
        text.SetString((string?)parameter ?? "");
        Run(MonoHelper.delayAction(2, () =>
        {
            if (this.Alive()) Close();
        }));
    }
}
