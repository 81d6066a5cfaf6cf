/*
 * The two states of a league; CREATED is the default value.
 */
namespace HV;

public enum LeagueStatus { CREATED, FINISH }
