/*
 * Turns a name typed into a small window into a sign-in token. Ask opens the window and waits on a
 * task source; the confirm button, the cancel button and the window's own closing end in Answer,
 * which closes the window and completes that source. An empty answer means that the player gave
 * up. Layout has to come before Ask, which switches on the node that carries this component.
 */
namespace Vardholm.Client;

/// <summary>
/// Stands in for the sign-in pages of outside services: the player types a name, and whoever types the same name again is the same person.
/// </summary>
public sealed class LocalSignIn : Component, ISignIn
{
    const int LongestName = 24;
    readonly Window window;
    readonly Field identity = new() { Name = "IdentityField", Limit = LongestName };
    readonly GoldButton go = new()
    {
        Name = "SignInButton",
        Key = "VH_SIGNIN",
        Size = ButtonSize.Large,
        Grow = 1,
    };
    TaskCompletionSource<string?>? asked;

    public LocalSignIn()
    {
        go.Clicked = SignIn;
        identity.Entered = _ => go.Click();
        identity.Changed = text => go.Blocked = text.Trim() == "";
        window = new()
        {
            TitleKey = "VH_SIGNIN",
            Width = 860,
            Height = 0,
            Close = () => Answer(""),
            Page = new Column
            {
                Gap = 28,
                Children =
                [
                    new Prose("VH_SIGNIN_WHO"),
                    identity,
                    new Row
                    {
                        Gap = 24,
                        Children =
                        [
                            new PlainButton
                            {
                                Key = "VH_CANCEL",
                                Size = ButtonSize.Large,
                                Grow = 1,
                                Clicked = () => Answer(""),
                            },
                            go,
                        ],
                    },
                ],
            },
        };
    }

    public Widget Layout() =>
        new Stack
        {
            Name = "LocalSignIn",
            Active = false,
            Components = [this],
            Children = [new Panel { Look = Looks.Dim }, window],
        };

    /// <summary>The token is the service's name and the typed one, so that two services stay apart.</summary>
    public async Task<string?> Ask(string provider)
    {
        // A request that is still open ends as cancelled, so its caller does not wait forever. The
        // Try form does nothing if that request was already answered.
        asked?.TrySetResult("");
        asked = new();
        (identity.Text, go.Blocked) = ("", true);
        Node.Active = true;
        window.Opens();
        identity.Focus();
        // With provider "Facebook" and the name "Ann" the token is "Facebook:Ann"; an empty answer
        // gives null.
        return await asked.Task is { Length: > 0 } name ? $"{provider}:{name}" : null;
    }

    void SignIn()
    {
        // Trimmed, so that " Ann " and "Ann" lead to the same person. Blanks alone are refused and
        // the window stays open.
        if (identity.Text.Trim() is { Length: > 0 } name)
            Answer(name);
        else
            identity.Refuses();
    }

    void Answer(string name)
    {
        // Before the first Ask nobody is waiting, and there is nothing to complete.
        if (asked == null)
            return;
        window.Closes(() => Node.Active = false);
        asked.TrySetResult(name);
    }
}
