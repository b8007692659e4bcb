/*
 * Sends 2000 orders through a Storm, at most 12 unanswered at a time, with one restart of the
 * server on the way. The purse shows what the server carried out, while answers counts the
 * callbacks of each order. The loop sends, steps the game and repeats until the answers add up.
 */
using Vardholm.Client;

namespace Vardholm.Game.Net;

public sealed class StormTests
{
    const int Orders = 2000,
        AtOnce = 12;

    /// <summary>Each order adds one sapphire, so the purse tells how often the server has carried one out.</summary>
    [Fact]
    public void Thousands_of_orders_through_a_storm_are_each_carried_out_once_and_answered_once()
    {
        var storm = new Storm(seed: 7);
        using var game = new LiveGame(storm);
        game.Load();
        var http = game.Hub.httpService;
        int before = Sapphires(),
            sent = 0;
        var answers = new int[Orders];
        storm.Blows = true;
        while (answers.Sum() < Orders)
        {
            for (; sent < Orders && sent - answers.Sum() < AtOnce; sent++)
                Send(sent);
            if (storm.IsBusy)
                Thread.Yield();
            // While a call is at the server the step is 0, so a slow machine cannot use up the
            // client's waiting times.
            game.Step(storm.IsBusy ? 0 : 0.25);
            if (sent == Orders / 2 && storm.Faults.TryAdd("a restart", 1))
            {
                game.StopServer();
                for (int i = 0; i < 20; i++)
                    game.Step(0.25);
                game.StartServer();
            }
        }
        storm.Blows = false;

        // The loop ends on the sum alone, where an order answered twice could hide one without an
        // answer.
        Assert.All(answers, times => Assert.Equal(1, times));
        Assert.Equal(before + Orders, Sapphires());
        Assert.False(http.Lock);
        // The storm has seven kinds of fault and the restart is the eighth, so each must have
        // struck at least once.
        Assert.Equal(8, storm.Faults.Count);

        void Send(int order)
        {
            var request = VHApi.GetReward($$"""{"saphirs":1,"text":"{{order}}"}""");
            game.Do(() => http.SendRequest(request, _ => answers[order]++, VHService.Base, () => Assert.Fail($"Order {order} was given up")));
        }

        int Sapphires()
        {
            MyPlayer? me = null;
            game.Do(() => http.SendRequest(VHApi.GetPlayer(), answer => me = answer.Read<MyPlayer>(), VHService.Base));
            game.Until(() => me != null);
            return me!.ToMyPlayerData().sapphire;
        }
    }
}
