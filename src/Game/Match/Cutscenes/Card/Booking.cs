namespace HV;

/// <summary>Which card the referee shows to whom.</summary>
internal sealed record Booking(CardKind Kind, TimelinePlayerControler Offender);
