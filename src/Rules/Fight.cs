namespace Vardholm.Rules;

/// <summary>Who wins and who falls. The loser loses everything; a winner keeps at least one soldier.</summary>
public readonly record struct Fight(bool AttackerWins, long AttackerLoss, long DefenderLoss)
{
    public static Fight Of(long attackers, double attackPower, long defenders, double defencePower)
    {
        if (attackPower > defencePower)
            return new(true, Losses(attackers, attackPower, defencePower, attackers - 1), defenders);
        return new(false, attackers, Losses(defenders, defencePower, attackPower, defenders));
    }

    static long Losses(long army, double power, double loserPower, long most) =>
        army == 0 ? 0 : (long)Math.Clamp(Math.Round(BattleRules.WinnerLoss(army, power, loserPower)), 0, most);
}
