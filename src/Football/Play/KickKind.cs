namespace Football;

internal enum KickKind : byte
{
    None, Short, Through, Lofted, Cross, Clear, Shot, Throw,
}
