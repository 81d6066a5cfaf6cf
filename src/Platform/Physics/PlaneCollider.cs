namespace Platform;

/// <summary>Endless ground through the object; its up axis points out of it.</summary>
public sealed class PlaneCollider : Collider;
