/*
 * SecondYellow makes FoulStateMachine show a yellow card, then a red.
 */
namespace HV;

internal enum CardKind { Yellow, Red, SecondYellow }
