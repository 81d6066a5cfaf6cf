namespace HV;

/// <summary>Lets a row run in the direction of its texts: in Arabic and Persian its first child stands at the right.</summary>
public sealed class ReadingRow : Component
{
    protected override void OnEnable()
    {
        Get<HorizontalGroup>()!.reversed = ReadingSide.FromRight;
        foreach (var icon in Owner.GetAll<Icon>()) ReadingSide.Point(icon);
    }
}
