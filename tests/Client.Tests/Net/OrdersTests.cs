/*
 * Checks Orders.Give as a caller meets it: what it returns, how it locks and unlocks the screen,
 * and which words the popup shows. Both tests start the order inside the scene and step frames in
 * a bounded loop until it has ended.
 */
namespace Vardholm.Client.Tests;

public sealed class OrdersTests : IDisposable
{
    readonly TestScene game = TestScene.WithHub();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With 200 the answer is granted. 724 is named in the call to Give, so the answer comes back
    /// ungranted for the caller to explain. The other codes give null and a text.
    /// </summary>
    [Theory]
    [InlineData(200, true, "")]
    [InlineData(409, false, "VH_REFUSED")]
    [InlineData(680, false, "VH_ERROR_CODE_680")]
    [InlineData(681, false, "VH_NOSAPH_TEXT")]
    [InlineData(724, true, "")] // explained by the screen
    public void An_order_ends_with_its_answer_or_with_a_reason_in_words(int code, bool answered, string told)
    {
        game.Step();
        var blocks = game.Hear(Events.BLOCK_SCREEN);
        game.server.Answer("/city/rename", "{}", code);
        VHResponseInfo? answer = null;
        bool ended = false;
        game.Do(async () =>
        {
            answer = await Orders.Give(VHApi.RenameCity("c1", "Ashford"), 724);
            ended = true;
        });
        // The bound keeps an order that does not end from hanging the test; the check of ended
        // then fails.
        for (int i = 0; i < 200 && !ended; i++, Thread.Sleep(5))
            game.Step();

        Assert.Equal((true, answered, code == 200), (ended, answer != null, answer?.Granted == true));
        Assert.Equal(["lock", "unlock"], blocks);
        game.Step(5);
        var shown = Gallery.Labels(game.scene.First<Popup>(true)!.Node).Where(label => label.Shown).Select(label => label.Shows);
        Assert.Equal(told != "", told != "" && shown.Contains(Utils.Text(told)));
    }

    /// <summary>Two gems of a stack, one after the other: the second click is no double click.</summary>
    [Fact]
    public void An_equal_order_soon_after_is_carried_out_too()
    {
        game.server.Answer("/player/inventory/uncraftGem", "{}");
        var granted = new List<bool>();
        game.Do(async () =>
        {
            // The second order starts as soon as the first is answered, with an equal body. A null
            // answer is noted as false.
            while (granted.Count < 2)
                granted.Add(await Orders.Give(VHApi.UncraftGem(new GemData(3, 1, 1).ToGemDataJSON())) is { Granted: true });
        });
        for (int i = 0; i < 400 && granted.Count < 2; i++, Thread.Sleep(2))
            game.Step();
        Assert.Equal([true, true], granted);
    }
}
