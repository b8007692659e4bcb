/*
 * One temple changes hands and its clan changes members hour by hour, while the test adds up what
 * an idle member should earn from it. The same course runs for the gold and the army temple, and
 * only at the end is the sum compared with his purse or pot.
 */
namespace Vardholm.LocalServer.Tests;

public class TempleTests
{
    /// <summary>Nobody asks for the purse or the pot of the one who only looks on: that would book them.</summary>
    [Theory]
    [InlineData(TileTypes.GoldTemple, 0)]
    [InlineData(TileTypes.ArmyTemple, 10)]
    public async Task What_a_clan_shares_pays_each_member_for_just_as_long_as_it_is_held(int type, int basePercent)
    {
        await using var server = await TestServer.Start();
        var game = server.Game;
        var (idle, _) = server.Join("Aelis");
        var (mate, token) = server.Join("Bram");
        var (guest, _) = server.Join("Corin");
        var (foe, _) = server.Join("Dagny");
        int skill = TileTypes.TempleSkill(type);
        var temple = game.World.Cities.Values.First(city => city.Type == type && city.Owner == null);
        var clan = game.Run(() => game.Clans.Found(idle, "Oakshield"));
        game.Run(() => game.Clans.Enter(mate, clan));
        // Each templar adds half a percent, so these 8 lift the share from 32 to 36 while the
        // guest is a member.
        guest.Templars[skill] = 8;
        double earned = 0;

        Hour(0, () => game.Settlement.Give(temple, mate, 1));
        Hour(30, () => { });
        Assert.Equal(201, (await server.Ask("POST", "/player/buyTemplarSd", $$"""{"k":{{skill}}}""", token)).Code);
        Hour(30.5, () => game.Granter.Grant(mate, new() { ProsperousTemplars = 3, RecruiterTemplars = 3 }));
        Hour(32, () => game.Clans.Enter(guest, clan));
        Hour(36, () => game.Clans.Leave(guest, clan, ChatEntry.Left));
        Hour(32, () => game.Settlement.Give(temple, foe, 1));
        Hour(0, () => game.Clans.Enter(foe, clan));
        Hour(32, () => game.Newcomers.Reset(foe));

        // The purse also holds the 100 gold of the start and 120 for each of the 8 hours, which
        // are no share; the pot holds nothing else.
        Assert.Equal(earned, type == TileTypes.GoldTemple ? idle.Stock.Gold - 100 - 8 * 120 : idle.Stock.RecruiterPot, 2);

        // The percent is for the hour that passes now, and the action takes effect from the next
        // call on. At 30 percent an hour adds 120 * 30 / 100 = 36 gold, or 48 with the army
        // temple's 10 percent on top.
        void Hour(double percent, Action then)
        {
            server.Pass(TimeSpan.FromHours(1));
            earned += 120 * (basePercent + percent) / 100;
            game.Run(then);
        }
    }
}
