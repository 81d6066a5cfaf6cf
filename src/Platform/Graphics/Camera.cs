namespace Platform;

/// <summary>Looks along its object's forward axis and draws what it sees.</summary>
public sealed class Camera : Component
{
    /// <summary>The first switched-on camera named or marked as the scene's main one.</summary>
    public static Camera? Main => null;

    /// <summary>Vertical angle of view in degrees.</summary>
    public float fov { get; set; } = 60;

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

    /// <summary>Draws now, also when switched off.</summary>
    public void Render() { }

    /// <summary>Pixels from the bottom left; z is the distance along the view.</summary>
    public Vector3 ToScreen(Vector3 world) => default;

    public Ray ToRay(Vector2 screen) => default;
}
