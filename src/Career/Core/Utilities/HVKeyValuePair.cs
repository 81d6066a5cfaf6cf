/*
 * Pairs a key with a value and compares by both.
 */
namespace HV;

public record HVKeyValuePair<KEY, VALUE>(KEY key, VALUE value);
