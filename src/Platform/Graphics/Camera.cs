namespace Platform;

/// <summary>Looks along its object's forward axis and draws what it sees.</summary>
public sealed partial class Camera : Component
{
    private const float Narrowest = 4 / 3f;

    /// <summary>The switched-on camera that is marked so, or else the first that draws to the window.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var c in Stage.Cameras)
            {
                if (c.main) return c;
                if (c.target == null) first ??= c;
            }
            return first;
        }
    }

    public bool main { get; set; }

    /// <summary>Vertical angle of view in degrees.</summary>
    public float fov { get; set; } = 60;

    /// <summary>The angle is meant for a picture of this width to height; a narrower one, down to 4:3, shows the same width. 0 for none.</summary>
    public float meantAspect { get; set; }

    public float near { get; set; } = .3f;
    public float far { get; set; } = 1000;
    public bool orthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float orthoSize { get; set; } = 5;

    /// <summary>Offers the depths to image effects as _CameraDepth.</summary>
    public bool depthTexture { get; set; }

    /// <summary>Lower cameras draw first.</summary>
    public int depth { get; set; }

    /// <summary>One bit for each layer that it sees.</summary>
    public int cull { get; set; } = -1;

    /// <summary>Clears to this colour; none keeps the picture below and clears only the depths.</summary>
    public Color? background { get; set; } = Color.Black;

    /// <summary>Draws into this texture in place of the window.</summary>
    public RenderTexture? target { get; set; }

    public Matrix4x4 View
    {
        get
        {
            var back = Quaternion.Conjugate(Transform.Rotation);
            var view = Matrix4x4.CreateFromQuaternion(back);
            view.Translation = Vector3.Transform(-Transform.Position, back);
            return view;
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            float aspect = (float)Picture.Width / Picture.Height, depths = far - near;
            if (orthographic)
                return new(1 / (orthoSize * aspect), 0, 0, 0, 0, 1 / orthoSize, 0, 0, 0, 0, 2 / depths, 0, 0, 0, -(far + near) / depths, 1);
            var s = 1 / MathF.Tan(fov * MathF.PI / 360);
            if (meantAspect > 0) s *= MathF.Min(1, MathF.Max(aspect, Narrowest) / meantAspect);
            return new(s / aspect, 0, 0, 0, 0, s, 0, 0, 0, 0, (far + near) / depths, 1, 0, 0, -2 * far * near / depths, 0);
        }
    }

    /// <summary>The picture in whose pixels places are given.</summary>
    private RenderTexture Picture => target ?? FramePicture.Screen;

    /// <summary>Pixels from the bottom left; z is the distance along the view.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var p = Vector4.Transform(new Vector4(seen, 1), Projection);
        // behind the camera the picture would be mirrored once more
        var w = MathF.Abs(p.W) < 1e-6f ? 1e-6f : p.W;
        return new((p.X / w + 1) / 2 * Picture.Width, (p.Y / w + 1) / 2 * Picture.Height, seen.Z);
    }

    /// <summary>The ray from the near plane through a pixel.</summary>
    public Ray ToRay(Vector2 screen)
    {
        var flat = new Vector2(screen.X / Picture.Width * 2 - 1, screen.Y / Picture.Height * 2 - 1);
        var p = Projection;
        var turn = Transform.Rotation;
        if (orthographic)
            return new(Transform.Position + Vector3.Transform(new Vector3(flat.X / p.M11, flat.Y / p.M22, near), turn), Vector3.Transform(Vector3.UnitZ, turn));
        var along = new Vector3(flat.X / p.M11, flat.Y / p.M22, 1);
        return new(Transform.Position + Vector3.Transform(along * near, turn), Vector3.Normalize(Vector3.Transform(along, turn)));
    }

    protected internal override void OnEnable() => Stage.Cameras.Add(this);
    protected internal override void OnDisable() => Stage.Cameras.Remove(this);
}
