using System.Numerics;

namespace Football;

/// <summary>One foot of a walking man: it stands on its spot or swings to the next.</summary>
internal sealed class Foot(bool left)
{
    private Settling drift;
    private float strike, pitchDrift;
    private Vector3 before;
    private bool lifted;

    public bool Left => left;
    public bool Planted { get; private set; }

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
        (Spot, Yaw, Planted, Pitch, strike) = (spot, yaw, true, 0, 0);
        drift = default;
        Ankle = before = new Vector3(spot, Skeleton.AnkleHeight * scale);
    }

    /// <summary>Takes the foot from wherever it was shown.</summary>
    public void Show(Vector3 ankle, float pitch, float yaw)
    {
        before = Ankle;
        (Ankle, Pitch, Yaw) = (ankle, pitch, yaw);
    }

    public void Lift()
    {
        Planted = false;
        Progress = 0;
        lifted = true;
    }

    public void Land(float scale)
    {
        Planted = true;
        strike = Pitch;
        var (ahead, _) = Sole(Pitch);
        Spot = new Vector2(Ankle.X, Ankle.Y) - Motion.Ahead(Yaw) * (ahead * scale);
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
        var pitch = strike + rise;
        var ankle = AnkleOver(pitch, scale);
        for (var i = 0; i < 5; i++)
        {
            var missing = (Turns.Length(ankle - hip) - reach) / scale;
            if (missing <= 0) break;
            pitch = behind
                ? Math.Min(Math.Max(pitch, 0) + 1 + missing * degreesPerMetre, mostOnToes)
                : Math.Max(Math.Min(pitch, 0) - 1 - missing * degreesPerMetre, mostOnHeel);
            ankle = AnkleOver(pitch, scale);
        }
        Show(ankle, pitch, Yaw);
        return Math.Max(0, Turns.Length(ankle - hip) - reach) / scale;
    }

    public void Swing(float step, Vector3 path, float pitch, float yaw, Vector2 bodyVelocity, float scale)
    {
        Progress += step;
        if (lifted)
        {
            lifted = false;
            var travel = new Vector3(bodyVelocity, 0) * Settling.Step;
            drift.Offset = Ankle + travel - path;
            drift.Speed = (Ankle - before - travel) / Settling.Step;
            pitchDrift = Pitch - pitch;
        }
        drift.Advance();
        pitchDrift *= 0.85f;

        // The sole clears the grass until it lands.
        pitch += pitchDrift;
        var ankle = path + drift.Offset;
        ankle.Z = Math.Max(ankle.Z, (Sole(pitch).Up + 0.12f * Progress * (1 - Progress)) * scale);
        Show(ankle, pitch, Yaw + Motion.Wrap(yaw - Yaw) * 0.12f);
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
        var (sin, cos) = Maths.SinCos(pitch * (Maths.Pi / 180));
        return (pivot - pivot * cos + Skeleton.AnkleHeight * sin, pivot * sin + Skeleton.AnkleHeight * cos);
    }
}
