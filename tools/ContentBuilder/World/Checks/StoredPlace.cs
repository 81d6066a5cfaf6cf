/*
 * Holds one squad row of ClubPlayer.csv, which GameTables groups by team.
 */
using HV;

namespace ContentBuilder.World.Checks;

internal sealed record StoredPlace(int Team, int Player, string DigitStyle, int Number, string Glove, UIRole Role);
