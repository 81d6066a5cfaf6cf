/*
 * Moves the abilities of a player between PlayerAttributes, a plain struct to calculate with, and
 * the stored records PlayerExp and PlayerDetailData. Each shows the struct's own memory as a span
 * of ints, so writing to the span changes the caller's variable. That works only while the struct
 * holds nothing but int fields.
 */
using System.Runtime.InteropServices;
using Schema.Rules;
using Srv;

namespace HV;

/// <summary>The seventeen abilities or their experience, out of and into stored records.</summary>
internal static class StoredAttributes
{
    /// <summary>
    /// Goes with the field lists below: another ability has to be added to both Values methods,
    /// ToExperience and Store as well.
    /// </summary>
    public const int Count = 17;

    /// <summary>The abilities one after another, to change all in the same way.</summary>
    public static Span<int> Each(this ref PlayerAttributes attributes) =>
        MemoryMarshal.Cast<PlayerAttributes, int>(new Span<PlayerAttributes>(ref attributes));

    /// <summary>
    /// The constructor takes the values by position, so two swapped arguments would still compile
    /// and mix up abilities.
    /// </summary>
    public static PlayerAttributes Values(this PlayerExp e) => new(
        e.Balance, e.Reaction, e.Acceleration, e.Velocity, e.Stamina, e.Agility, e.Shotpower,
        e.Standingtackle, e.Slidingtackle, e.Ballcontrol, e.Dribble, e.Shortpass, e.Highpass,
        e.Shot, e.Volley, e.MentalDefensivepositioning, e.MentalVision);

    /// <summary>
    /// Builds a new record, so later changes to the attributes don't reach it.
    /// </summary>
    public static PlayerExp ToExperience(this in PlayerAttributes a) => new()
    {
        Balance = a.Balance,
        Reaction = a.Reaction,
        Acceleration = a.Acceleration,
        Velocity = a.Velocity,
        Stamina = a.Stamina,
        Agility = a.Agility,
        Shotpower = a.ShotPower,
        Standingtackle = a.StandingTackle,
        Slidingtackle = a.SlidingTackle,
        Ballcontrol = a.BallControl,
        Dribble = a.Dribble,
        Shortpass = a.ShortPass,
        Highpass = a.HighPass,
        Shot = a.Shot,
        Volley = a.Volley,
        MentalDefensivepositioning = a.DefensivePositioning,
        MentalVision = a.Vision,
    };

    /// <summary>
    /// Keeps the same order of arguments as the overload for PlayerExp.
    /// </summary>
    public static PlayerAttributes Values(this PlayerDetailData d) => new(
        d.Balance, d.Reaction, d.Acceleration, d.Velocity, d.Stamina, d.Agility, d.Shotpower,
        d.Standingtackle, d.Slidingtackle, d.Ballcontrol, d.Dribble, d.Shortpass, d.Highpass,
        d.Shot, d.Volley, d.MentalDefensivepositioning, d.MentalVision);

    /// <summary>
    /// Overwrites the abilities inside the given record and leaves its other fields alone, unlike
    /// ToExperience, which makes a new one.
    /// </summary>
    public static void Store(this PlayerDetailData d, in PlayerAttributes a)
    {
        (d.Balance, d.Reaction, d.Acceleration, d.Velocity) = (a.Balance, a.Reaction, a.Acceleration, a.Velocity);
        (d.Stamina, d.Agility, d.Shotpower) = (a.Stamina, a.Agility, a.ShotPower);
        (d.Standingtackle, d.Slidingtackle, d.Ballcontrol) = (a.StandingTackle, a.SlidingTackle, a.BallControl);
        (d.Dribble, d.Shortpass, d.Highpass, d.Shot, d.Volley) = (a.Dribble, a.ShortPass, a.HighPass, a.Shot, a.Volley);
        (d.MentalDefensivepositioning, d.MentalVision) = (a.DefensivePositioning, a.Vision);
    }
}
