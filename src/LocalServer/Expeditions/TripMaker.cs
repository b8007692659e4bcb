namespace Vardholm.LocalServer;

/// <summary>Rolls the steps of expeditions.</summary>
sealed class TripMaker(GameSettings settings, Random random)
{
    const int Items = 1,
        Army = 2,
        Gold = 3,
        Consumables = 4;

    readonly ExpeditionSettings rules = settings.Expeditions;

    /// <summary>Two different types to choose from.</summary>
    /// <param name="before">Whoever asks for other ways gets at least one that is not among these.</param>
    public static int[] Offer(Random random, params int[] before)
    {
        int[] types = [Items, Army, Gold, Consumables];
        do random.Shuffle(types);
        while (types[..2].All(before.Contains));
        return types[..2];
    }

    /// <summary>Adds steps until life falls to `end` or below.</summary>
    public Trip Walk(Trip trip, int life, int end)
    {
        var steps = trip.Steps.ToList();
        while (life > end)
        {
            int number = steps.Count;
            double danger = Math.Min(rules.MaxDamageProbability, rules.BaseDamageProbability + number * rules.DamageMultiplicatorProbability);
            int damage = random.NextDouble() < danger ? random.Next(rules.MinDamage, rules.MaxDamage + 1) : 0;
            life -= damage;
            steps.Add(new(damage, Find(trip.Type, number)));
        }
        return trip with { Steps = steps, Life = life };
    }

    /// <summary>The best find first; the chances grow with each step.</summary>
    RewardData? Find(int type, int number)
    {
        double luck = Math.Pow(rules.RewardMultiplicator, number);
        for (int tier = settings.ExpeditionsDropRates.Length; tier > 0; tier--)
            if (random.NextDouble() < settings.ExpeditionsDropRates[tier - 1] * luck)
                return Loot(type, tier);
        return null;
    }

    RewardData Loot(int type, int tier) =>
        type switch
        {
            Items => new() { ItemRand = [new(1, [tier])] },
            Army => new() { ArmyHour = settings.ExpeditionsArmyDrops[tier] },
            Gold => new() { GoldHour = settings.ExpeditionsGoldDrops[tier] },
            _ => settings.ExpeditionsConsumablesDrops[tier],
        };
}
