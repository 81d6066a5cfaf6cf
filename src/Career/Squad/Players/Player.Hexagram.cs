using Schema.Rules;
using Srv;

namespace HV;

public partial class Player
{
    /// <summary>Six groups that sum up a player; the second names are those of a goalkeeper.</summary>
    public readonly record struct Hexagram(
        float _speed, float _shootOrDefensivesPositioning, float _passingOrBallControl,
        float _dribblingOrReaction, float _defanceOrKickOff, float _physicalOrVision)
    {
        public int Speed => (int)_speed;
        public int ShootOrDefensivesPositioning => (int)_shootOrDefensivesPositioning;
        public int PassingOrBallControl => (int)_passingOrBallControl;
        public int dribblingOrReaction => (int)_dribblingOrReaction;
        public int defanceOrKickOff => (int)_defanceOrKickOff;
        public int physicalOrVision => (int)_physicalOrVision;

        public int GetValue() =>
            Speed + ShootOrDefensivesPositioning + PassingOrBallControl + dribblingOrReaction + defanceOrKickOff + physicalOrVision;

        internal Hexagram Plus(Hexagram other, float share) => new(
            _speed + other._speed * share,
            _shootOrDefensivesPositioning + other._shootOrDefensivesPositioning * share,
            _passingOrBallControl + other._passingOrBallControl * share,
            _dribblingOrReaction + other._dribblingOrReaction * share,
            _defanceOrKickOff + other._defanceOrKickOff * share,
            _physicalOrVision + other._physicalOrVision * share);
    }

    public virtual Hexagram GetHexagram(bool isGK) => Summary(attributes, isGK);

    public Hexagram ConvertExp2Hexagram(PlayerExp exp) => ConvertExp2Hexagram(exp, MainPosition == UIPosition.GK);
    public Hexagram ConvertExp2Hexagram(PlayerExp exp, bool isGK) => Summary(exp.Values(), isGK);

    private static Hexagram Summary(in PlayerAttributes a, bool isGK)
    {
        var speed = (a.Reaction + a.Acceleration + a.Agility + a.Velocity) * .25f;
        var passing = (a.ShortPass + a.HighPass) * .5f;
        return isGK
            ? new(speed, a.DefensivePositioning, a.BallControl, a.Vision, passing, a.Reaction)
            : new(speed, (a.Shot + a.Volley + a.ShotPower) / 3f, passing, (a.BallControl + a.Dribble) * .5f,
                (a.StandingTackle + a.SlidingTackle) * .5f, (a.Balance + a.Stamina) * .5f);
    }
}
