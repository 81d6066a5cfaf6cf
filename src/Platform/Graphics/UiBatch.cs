namespace Platform;

/// <summary>Vertices (four a quad) that share texture, material and clip, or a 3D renderer at its place in the UI.</summary>
/// <param name="Alpha">How much of the renderer is seen; vertices have their own.</param>
public record struct UiBatch(Texture? Tex, Material? Mat, int First, int Count, RectInt Clip, Renderer? Mesh, float Alpha = 1);
