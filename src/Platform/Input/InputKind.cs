/*
 * Tells what an InputEvent reports, and so which of its fields count.
 */
namespace Platform;

internal enum InputKind { KeyDown, KeyUp, Move, Press, Release, Wheel, Text, Compose }
