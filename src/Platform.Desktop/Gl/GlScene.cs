/*
 * Gathers the camera, time, light and fog of a view into one uniform buffer and binds it where
 * GlProgram connects the block "Scene". GlGpu.Begin calls Set once for each view, before anything
 * is drawn in it.
 */
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The block of values that all shaders of one view share.</summary>
internal sealed class GlScene(GL gl)
{
    public const uint Binding = 0;

    /// <summary>
    /// The bytes go to the driver as they lie here, so order and sizes must match the block in the
    /// shaders.
    /// </summary>
    private struct Values
    {
        public Matrix4x4 View, ViewProjection;
        public Vector4 Eye, Screen, Time, Ambient, Fog;
        public SceneLight.Four Directions, Colors;
    }

    private readonly uint buffer = gl.GenBuffer();

    public void Set(in Matrix4x4 view, in Matrix4x4 projection, int width, int height)
    {
        // The inverted view leads from the eye back to the world, so its translation is the eye's
        // place and its third row the axis along which it looks.
        Matrix4x4.Invert(view, out var back);
        // without perspective all rays are parallel, as from an eye far behind; fog would be as far
        var parallel = projection.M34 == 0;
        var eye = parallel ? back.Translation - new Vector3(back.M31, back.M32, back.M33) * 1e5f : back.Translation;
        var light = SceneLight.Now;
        var values = new Values
        {
            View = view,
            ViewProjection = view * projection,
            Eye = new Vector4(eye, 1),
            Screen = new Vector4(width, height, 1f / width, 1f / height),
            Time = new Vector4(Clock.Now, Clock.Now / 20, Clock.Delta, 0),
            Ambient = light.Ambient,
            Fog = parallel ? default : light.Fog,
            Directions = light.Directions,
            Colors = light.Colors,
        };
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        // The whole store is replaced, so draws of an earlier view keep their own values.
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)Unsafe.SizeOf<Values>(), in values, BufferUsageARB.StreamDraw);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, Binding, buffer);
    }
}
