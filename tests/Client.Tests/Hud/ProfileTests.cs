/*
 * Changes the look and the name on the player's own screen and checks what reaches the server and
 * what the player keeps. The constructor opens that screen for a player with 2000 sapphires. Both
 * tests set the server's answer first, then work the widgets and call Settle, so that the answer
 * has arrived before the result is compared.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class ProfileTests : IDisposable
{
    readonly TestStore world = new();

    public ProfileTests()
    {
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        world.me.sapphire = 2000;
        world.hub.HideSplashScreen();
        world.test.Step(4);
        world.hub.fsmController.SetTrigger(Screen.Player);
        world.test.Wait(.5);
    }

    public void Dispose() => world.Dispose();

    T Find<T>(string name)
        where T : Node => (T)world.test.scene.Find(name, true)!;

    /// <summary>Another part in the portrait, then the screen closes.</summary>
    void ChangeLook()
    {
        Find<Button>("EditAvatar").Click();
        world.test.Step();
        Find<Button>("NextBackGround").Click();
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
    }

    [Theory]
    [InlineData(201, true)]
    [InlineData(500, false)]
    public void A_new_look_is_asked_for_sent_and_taken_over_with_the_servers_word(int code, bool taken)
    {
        world.server.Answer("/player/avatar/", "{}", code);
        var before = world.me.GetAvatar();
        ChangeLook();
        Assert.True(world.hub.popup.PopupIsActive);
        // While the question is open nothing has changed yet; only after a yes and an answer of
        // 201 may the new look stay.
        Assert.Equal(before, world.me.GetAvatar());
        world.test.Do(world.hub.popup.guiPopup.yesBtn.Click);
        world.Settle();
        Assert.Contains(world.server.Asked, call => call.StartsWith("POST /player/avatar"));
        Assert.Equal(taken, !before.SequenceEqual(world.me.GetAvatar()));
    }

    /// <summary>
    /// Too short, too long and three equal letters in a row are refused before any call; spaces
    /// around a good name are cut off.
    /// </summary>
    [Theory]
    [InlineData("Al", 0)]
    [InlineData("Aldwin the Great", 0)]
    [InlineData("Aaaldwin", 0)]
    [InlineData("Aldwin", 1)]
    [InlineData(" Aldwin ", 1)]
    public void Only_a_good_name_reaches_the_server(string name, int calls)
    {
        world.server.Answer("/player/rename", "{}");
        Find<Field>("NewName").Text = name;
        world.test.Do(Find<Button>("Rename").Click);
        world.Settle();
        Assert.Equal(calls, world.server.Asked.Count(call => call.Contains("/player/rename")));
        // The answer is an empty object, so the client itself takes over the name and the price,
        // 2000 - 500 = 1500. A refused name costs nothing.
        Assert.Equal(calls == 1 ? ("Aldwin", 500) : ("Aelis", 2000), (world.me.username, world.me.sapphire));
    }
}
