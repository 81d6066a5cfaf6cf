/*
 * Follows a touch through its frames; TouchList moves it from phase to phase.
 */
namespace Platform;

public enum TouchPhase { Began, Moved, Stationary, Ended }
