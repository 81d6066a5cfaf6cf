namespace HV;

/// <summary>What decides which reward is offered.</summary>
/// <param name="Lead">The user's goals less the opponent's.</param>
/// <param name="VideoTurn">Changes with every replay, so that offers take turns.</param>
/// <param name="Fatigue">Of the user's most tired man.</param>
internal readonly record struct OfferChoice(bool AdPlan, int Lead, bool VideoTurn, bool CanRestore, float Fatigue, bool NeedsMorale)
{
    private const float TiredWithPlan = .2f, TiredWithoutPlan = .5f;
    private const int SafeLeadWithPlan = 2, SafeLeadWithoutPlan = 3;

    public bool Tired => Fatigue >= (AdPlan ? TiredWithPlan : TiredWithoutPlan);

    public VideoOffer? Offer
    {
        get
        {
            VideoOffer? stamina = CanRestore && Tired ? VideoOffer.RestoreStamina : null;
            if (!AdPlan) return Lead >= SafeLeadWithoutPlan ? VideoOffer.SkipMatch : stamina;
            if (Lead >= SafeLeadWithPlan) return (VideoTurn ? stamina : null) ?? VideoOffer.SkipMatch;
            if (Lead >= 0 || stamina != null) return stamina;
            if (!VideoTurn) return VideoOffer.SkipMatch;
            return NeedsMorale ? VideoOffer.BoostMorale : null;
        }
    }
}
