namespace Platform;

public abstract class Renderer : Component;
