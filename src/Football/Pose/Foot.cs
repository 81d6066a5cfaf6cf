using System.Numerics;

namespace Football;

/// <summary>One foot: it stands on its spot, swings to the next, or belongs to an action.</summary>
internal sealed class Foot(Limb leg, bool left)
{
    private const float Degrees = 180 / Maths.Pi;

    private Drift drift;
    private float strike, pitchRemains, risen;

    public Limb Leg => leg;
    public bool Left => left;
    public bool Planted { get; private set; }

    /// <summary>From 0 when it meets the ground to 1 when it does so again.</summary>
    public float Cycle { get; set; }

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

    public void Stand(Vector2 spot, float yaw, Vector2 body, float scale)
    {
        (Spot, Yaw, Planted, Taken, Pitch, strike, risen) = (spot, yaw, true, false, 0, 0, 0);
        Ankle = new Vector3(spot, Skeleton.AnkleHeight * scale);
        drift.Reset(Ankle - new Vector3(body, 0));
    }

    public void Lift(float progress = 0)
    {
        Planted = false;
        Progress = progress;
        drift.Switch();
        pitchRemains = float.NaN;
    }

    /// <summary>It was on its way to a ball and now goes on from there.</summary>
    public void Forget() => drift.Switch();

    public void Land(float scale)
    {
        Planted = true;
        strike = Pitch;
        risen = 0;
        var (ahead, _) = Sole(Pitch);
        Spot = Calc.Flat(Ankle) - Motion.Ahead(Yaw) * (ahead * scale);
    }

    public void Take()
    {
        Taken = true;
        Planted = false;
    }

    /// <summary>Says whether the foot, given back by an action, stands on the ground.</summary>
    public bool Return(in Quaternion turn, float progress, float scale)
    {
        var toes = Turns.Apply(turn, Vector3.UnitY);
        Taken = false;
        Yaw = Maths.Atan2(-toes.X, toes.Y) * Degrees;
        Pitch = Maths.Atan2(-toes.Z, Calc.Length(Calc.Flat(toes))) * Degrees;
        if (Ankle.Z < (Sole(Pitch).Up + 0.05f) * scale) Land(scale);
        else Lift(progress);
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
        const float quickest = 12, degreesPerMetre = 260;
        strike *= 0.75f;
        risen += Math.Clamp(rise - risen, -quickest, quickest);
        var most = MostPitch(Calc.Flat(hip) - Spot);
        var wanted = strike + risen;
        for (var i = 0; i < 4; i++)
        {
            var missing = (Calc.Length(AnkleOver(wanted, scale) - hip) - reach) / scale;
            if (missing <= 0) break;
            var more = wanted + Math.Sign(most) * (1 + missing * degreesPerMetre);
            wanted = most > 0 ? Math.Max(wanted, Math.Min(more, most)) : Math.Min(wanted, Math.Max(more, most));
        }
        Pitch += Math.Clamp(wanted - Pitch, -quickest, quickest);
        Ankle = AnkleOver(Pitch, scale);
        return Math.Max(0, Calc.Length(Ankle - hip) - reach) / scale;
    }

    /// <summary>Standing on the toes helps a foot behind the hip, standing on the heel one in front, neither one beside it.</summary>
    private float MostPitch(Vector2 toHip)
    {
        const float onToes = 68, onHeel = 28;
        var ahead = Motion.Ahead(Yaw);
        var part = Calc.Dot(toHip, ahead) / Math.Max(Calc.Length(toHip), 0.1f);
        return onToes * Curve.Ease(0.1f, 0.6f, part) - onHeel * Curve.Ease(-0.1f, -0.6f, part);
    }

    public void Swing(float step, Vector3 path, float pitch, float yaw, Vector2 body, Vector3 hip, float scale)
    {
        Progress = Math.Min(Progress + step, 1);
        if (float.IsNaN(pitchRemains)) pitchRemains = Pitch - pitch;
        pitchRemains *= 0.85f;
        Pitch = pitch + pitchRemains;
        Yaw += Motion.Wrap(yaw - Yaw) * 0.12f;

        // The sole clears the grass until it lands.
        var place = new Vector3(body, 0);
        var run = drift.Follow(path - place) + place;
        run += (path - run) * Curve.Ease(0.6f, 0.92f, Progress);
        var ankle = leg.Within(hip, run, scale);
        ankle.Z = Math.Max(ankle.Z, (Sole(Pitch).Up + 0.12f * Progress * (1 - Progress)) * scale);
        Ankle = ankle;
    }

    /// <summary>Lifts a foot in the air whose toes or heel would be nearer to the ground than this.</summary>
    public void KeepSoleUp(Bones bones, float clear)
    {
        var ankle = leg.Upper + 2;
        var toe = bones.Point(ankle, new Vector3(0, Skeleton.Toe, -Skeleton.AnkleHeight)).Z;
        var heel = bones.Point(ankle, new Vector3(0, -Skeleton.Heel, -Skeleton.AnkleHeight)).Z;
        var low = Math.Min(toe, heel) - clear;
        if (low < 0) leg.Reach(bones, bones.Joint(ankle) - new Vector3(0, 0, low));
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
