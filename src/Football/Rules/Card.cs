namespace Football;

/// <summary>What a foul costs its author; the numbers are those of the messages.</summary>
internal enum Card
{
    None = 1, Yellow = 2, Red = 3,
}
