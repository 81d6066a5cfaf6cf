/*
 * Selects the part of the main save that is written as text or read from it.
 */
namespace HV;

public enum DumpType { DumpAll, DumpABtest, DumpSyncData }
