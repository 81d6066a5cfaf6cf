namespace Platform;

public class AudioSource : Component;
