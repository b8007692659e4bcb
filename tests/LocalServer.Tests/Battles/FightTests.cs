/*
 * Twenty thousand battles of random size and power go through the fight formula to show that
 * losses stay within each army and that the beaten side loses everybody. The fixed seed repeats
 * the same battles in each run.
 */
namespace Vardholm.LocalServer.Tests;

public class FightTests
{
    [Fact]
    public void No_fight_makes_soldiers_or_leaves_less_than_none()
    {
        var random = new Random(1);
        for (int i = 0; i < 20_000; i++)
        {
            // Powers of ten give small and huge armies equal weight: attackers number 1 to just
            // under 10^12, and the minus one lets defenders be 0.
            long attackers = (long)Math.Pow(10, random.NextDouble() * 12),
                defenders = (long)Math.Pow(10, random.NextDouble() * 12) - 1;
            double attack = BattleRules.AttackPower(attackers, random.Next(300)),
                defence = BattleRules.DefencePower(defenders, random.Next(300), random.Next(100), random.Next(10_000));
            var fight = Fight.Of(attackers, attack, defenders, defence);
            Assert.Equal(attack > defence, fight.AttackerWins);
            Assert.InRange(fight.AttackerLoss, 0, fight.AttackerWins ? attackers - 1 : attackers);
            Assert.InRange(fight.DefenderLoss, 0, defenders);
            Assert.Equal(fight.AttackerWins ? defenders : attackers, fight.AttackerWins ? fight.DefenderLoss : fight.AttackerLoss);
        }
    }
}
