namespace Platform;

/// <summary>A value that a shader takes, with what counts when nobody sets it.</summary>
public sealed record ShaderProperty(string Name, int Id, bool IsTexture, Vector4 Default);
