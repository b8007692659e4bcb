/*
 * Checks that the player's own portrait carries the frame of its prestige at Profile, on the
 * player panel, in the avatar editor and in the face ClanWords builds. Prestige is set before the
 * screens open.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class PrestigeFrameTests : IDisposable
{
    readonly TestStore world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(0, 0)]
    [InlineData(200, 5)]
    public void The_own_portrait_wears_the_frame_of_its_prestige_everywhere(int prestige, int frame)
    {
        world.me.prestige = prestige;
        world.hub.HideSplashScreen();
        world.test.Step(4);
        Wears(world.test.scene.Find("Profile")!);
        world.hub.fsmController.SetTrigger(Screen.Player);
        world.test.Wait(.5);
        Wears(world.test.scene.First<PlayerPanelManager>()!.Node);
        world.Click("EditAvatar");
        Wears(world.test.scene.First<AvatarCustomizator>()!.Node);
        Wears(ClanWords.Face(world.me._id, 64));

        // The place itself may be the avatar, so it is searched along with what lies below it.
        void Wears(Node place) => Assert.Equal(PrestigeArt.Metal(frame), place.Below().Prepend(place).OfType<Avatar>().First().Frame);
    }
}
