namespace HV;

public sealed partial class PlayerDevelopment
{
    /// <summary>The players without a club, by main position and by the rating that they are meant to have.</summary>
    public sealed class MarketPlayers
    {
        private const int WeakerBy = 5, StrongerBy = 4;
        private const int YoungestNewcomer = 18, OldestNewcomer = 23;
        private const int Youth = 20, YouthLacks = 2, OthersLack = 6, GeneratedLack = 10;

        private readonly Dictionary<(UIPosition Position, int Rating), List<ClubPlayer>> ratingIndex = [];

        public void Refresh(IEnumerable<ClubPlayer> players)
        {
            ratingIndex.Clear();
            foreach (var player in players.Where(static player => player.id >= FirstRealPlayer)) AddPlayer(player);
        }

        public void AddPlayer(ClubPlayer player)
        {
            var key = KeyOf(player);
            if (!ratingIndex.TryGetValue(key, out var equals)) ratingIndex[key] = equals = [];
            equals.Add(player);
        }

        /// <summary>Takes a player like the retiree out of the index and makes him new. Null when there is none.</summary>
        public ClubPlayer? GetReplacerPlayer(ClubPlayer retiree, bool needCheckNation, Rng rng)
        {
            List<ClubPlayer> alike =
            [
                .. Near(Standing(retiree))
                    .SelectMany(near => ratingIndex.GetValueOrDefault((retiree.position[0], near)) ?? [])
                    .Where(player => !needCheckNation || player.nationality == retiree.nationality),
            ];
            if (alike.Count == 0) return null;
            var chosen = rng.Pick(alike);
            ratingIndex[KeyOf(chosen)].Remove(chosen);
            Rebirth(chosen, NewcomerAge(rng));
            return chosen;
        }

        /// <summary>Whoever takes a retiree's place has his career before him.</summary>
        public static int NewcomerAge(Rng rng) => rng.Range(YoungestNewcomer, OldestNewcomer + 1);

        /// <summary>He starts again from his definition, somewhat weaker.</summary>
        public static void Rebirth(ClubPlayer player, int age)
        {
            if (player.id >= PlayerManager.MinFakePlayerId)
            {
                player.Rebirth(player.ConvertRatingValue2Exp(-GeneratedLack), age, player);
                return;
            }
            var template = PlayerManager.getTemplateById(player.id)!;
            player.Rebirth(template.ConvertRatingValue2Exp(age <= Youth ? -YouthLacks : -OthersLack), age, template);
        }

        /// <summary>The generated ones who are like nobody that can ever retire: each retiree is measured by a player of the file.</summary>
        public static List<ClubPlayer> Unwanted(IEnumerable<ClubPlayer> players)
        {
            var retirees = PlayerManager.allProto.Select(static player => (Position: player.position[0], player.targetRating)).Distinct();
            var wanted = retirees.SelectMany(static retiree => Near(retiree.targetRating).Select(near => (retiree.Position, near))).ToHashSet();
            return [.. players.Where(player => player.IsGenerated && !wanted.Contains(KeyOf(player)))];
        }

        private static IEnumerable<int> Near(int rating) => Enumerable.Range(rating - WeakerBy, WeakerBy + StrongerBy + 1);

        private static (UIPosition, int) KeyOf(ClubPlayer player) => (player.position[0], player.id >= PlayerManager.MinFakePlayerId
            ? player.MainRating - GeneratedLack
            : PlayerManager.getTemplateById(player.id)!.targetRating);
    }
}
