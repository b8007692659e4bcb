/*
 * Builds the account window on a dimmed stack that starts inactive. The buttons above the rule tie
 * a sign-in to the current account or untie it, those below it move the device to another account.
 */
namespace Vardholm.Client;

/// <summary>The sign-ins of the account, and the way to another one.</summary>
public static class AccountPanel
{
    public static Widget Layout()
    {
        // Kept in a variable because the window's Back has to reach the stack that it hides.
        var screen = new Stack { Name = "AccountPanel", Active = false };
        screen.Add(new Panel { Look = Looks.Dim, Opacity = .6f });
        screen.Add(
            new Window
            {
                TitleKey = "VH_LINK_TITLE",
                Width = 980,
                Height = 0,
                Back = () => screen.Active = false,
                Page = new Column
                {
                    Gap = 28,
                    Children =
                    [
                        new Prose("VH_LINK_TEXT"),
                        new VHSocialLinkButtons().Layout(),
                        new Rule(),
                        new Prose("VH_RESTORE_TEXT"),
                        new VHSocialConnectionButtons().Layout(),
                    ],
                },
            }
        );
        return screen;
    }
}
