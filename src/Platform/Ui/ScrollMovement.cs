/*
 * Chooses whether scrolled content ignores its edges, springs back or stops there.
 */
namespace Platform;

public enum ScrollMovement { Unrestricted, Elastic, Clamped }
