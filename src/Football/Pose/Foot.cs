using System.Numerics;

namespace Football;

/// <summary>One foot: it stands on its spot, swings to the next, or belongs to an action.</summary>
internal sealed class Foot(Limb leg, bool left)
{
    private const float Degrees = 180 / Maths.Pi;

    private Drift drift;
    private float strike, pitchLeft;

    public Limb Leg => leg;
    public bool Left => left;
    public bool Planted { get; private set; }

    /// <summary>An action moves this leg.</summary>
    public bool Taken { get; private set; }

    /// <summary>Below the ankle of the flat foot, and the way the foot points, in degrees.</summary>
    public Vector2 Spot { get; private set; }
    public float Yaw { get; private set; }

    /// <summary>From leaving the ground to meeting it.</summary>
    public float Progress { get; private set; }

    /// <summary>Where the ankle is, and how far the toes point down.</summary>
    public Vector3 Ankle { get; private set; }
    public float Pitch { get; private set; }

    public void Stand(Vector2 spot, float yaw, float scale)
    {
        (Spot, Yaw, Planted, Taken, Pitch, strike) = (spot, yaw, true, false, 0, 0);
        Ankle = new Vector3(spot, Skeleton.AnkleHeight * scale);
    }

    public void Lift()
    {
        Planted = false;
        Progress = 0;
        drift.Switch();
        pitchLeft = float.NaN;
    }

    public void Land(float scale)
    {
        Planted = true;
        strike = Pitch;
        var (ahead, _) = Sole(Pitch);
        Spot = new Vector2(Ankle.X, Ankle.Y) - Motion.Ahead(Yaw) * (ahead * scale);
    }

    public void Take()
    {
        Taken = true;
        Planted = false;
    }

    /// <summary>Says whether the foot, given back by an action, stands on the ground.</summary>
    public bool Return(in Quaternion turn, float scale)
    {
        var toes = Turns.Apply(turn, Vector3.UnitY);
        Taken = false;
        Yaw = Maths.Atan2(-toes.X, toes.Y) * Degrees;
        Pitch = Maths.Atan2(-toes.Z, MathF.Sqrt(toes.X * toes.X + toes.Y * toes.Y)) * Degrees;
        if (Ankle.Z < (Sole(Pitch).Up + 0.05f) * scale) Land(scale);
        else Lift();
        return Planted;
    }

    /// <summary>Keeps in mind where the ankle was shown, as seen from the moving body.</summary>
    public void Note(Vector3 ankle, Vector2 body)
    {
        Ankle = ankle;
        drift.Note(ankle - new Vector3(body, 0));
    }

    /// <summary>
    /// Keeps the foot on its spot. The heel rises by the given angle, or further if the leg is too short;
    /// a foot in front of the hip rises on its heel instead. Returns what the leg still misses.
    /// </summary>
    public float Hold(float rise, Vector3 hip, float reach, float scale)
    {
        const float mostOnToes = 68, mostOnHeel = -28, degreesPerMetre = 260;
        strike *= 0.75f;
        var toHip = new Vector2(hip.X, hip.Y) - Spot;
        var ahead = Motion.Ahead(Yaw);
        var behind = toHip.X * ahead.X + toHip.Y * ahead.Y > 0;
        Pitch = strike + rise;
        Ankle = AnkleOver(Pitch, scale);
        for (var i = 0; i < 5; i++)
        {
            var missing = (Turns.Length(Ankle - hip) - reach) / scale;
            if (missing <= 0) break;
            Pitch = behind
                ? Math.Min(Math.Max(Pitch, 0) + 1 + missing * degreesPerMetre, mostOnToes)
                : Math.Max(Math.Min(Pitch, 0) - 1 - missing * degreesPerMetre, mostOnHeel);
            Ankle = AnkleOver(Pitch, scale);
        }
        return Math.Max(0, Turns.Length(Ankle - hip) - reach) / scale;
    }

    public void Swing(float step, Vector3 path, float pitch, float yaw, Vector2 body, float scale)
    {
        Progress += step;
        if (float.IsNaN(pitchLeft)) pitchLeft = Pitch - pitch;
        pitchLeft *= 0.85f;
        Pitch = pitch + pitchLeft;
        Yaw += Motion.Wrap(yaw - Yaw) * 0.12f;

        // The sole clears the grass until it lands.
        var place = new Vector3(body, 0);
        var ankle = place + drift.Follow(path - place);
        ankle.Z = Math.Max(ankle.Z, (Sole(Pitch).Up + 0.12f * Progress * (1 - Progress)) * scale);
        Ankle = ankle;
    }

    private Vector3 AnkleOver(float pitch, float scale)
    {
        var (ahead, up) = Sole(pitch);
        return new Vector3(Spot + Motion.Ahead(Yaw) * (ahead * scale), up * scale);
    }

    /// <summary>The ankle's place over a foot that stands on its toes or, with a negative pitch, on its heel.</summary>
    public static (float Ahead, float Up) Sole(float pitch)
    {
        var pivot = pitch > 0 ? Skeleton.Toe : -Skeleton.Heel;
        var (sin, cos) = Maths.SinCos(pitch / Degrees);
        return (pivot - pivot * cos + Skeleton.AnkleHeight * sin, pivot * sin + Skeleton.AnkleHeight * cos);
    }
}
