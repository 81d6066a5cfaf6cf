/*
 * Sample layout shared with libpulse by pointer, so field order and types must stay.
 */
namespace Platform.Desktop;

internal struct PulseFormat
{
    public const int Floats = 5;

    public int Format;
    public uint Rate;
    public byte Channels;
}
