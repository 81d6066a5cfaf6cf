namespace Platform;

public class Button : Selectable
{
    public readonly UiEvent onClick = new();
}
