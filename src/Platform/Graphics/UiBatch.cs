namespace Platform;

/// <summary>Vertices (four a quad) that share texture, material and clip, or a 3D renderer at its place in the UI.</summary>
public record struct UiBatch(Texture? Tex, Material? Mat, int First, int Count, RectInt Clip, Renderer? Mesh);
