/*
 * Shows what the shop keeper says in a window, under a button that takes the tap. Layout builds it
 * hidden, and each Set changes the words and the action, shows the node and starts the movements.
 * Nothing here hides it again: that is left to the action, which in Popup's case goes through
 * Answer to Hide.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The shop keeper says something. A tap anywhere ends it.</summary>
public sealed class GUIPopupShop : Component
{
    readonly ShopKeeper shopKeeper = new();
    readonly Label messageTMP = new() { Style = Theme.Body.At(36), Lines = 0 };
    readonly Button button = new();
    /// <summary>
    /// Begins at .92, overshoots to 1.02 at .6 of the way and settles at 1, which gives the window
    /// a small bounce.
    /// </summary>
    readonly VHTweenScaler tween = new()
    {
        curve = new(new Curve.Key(0, .92f), new Curve.Key(.6f, 1.02f), new Curve.Key(1, 1)),
        finalScale = Vector3.One,
    };

    public Widget Layout() =>
        new Stack
        {
            Name = "PopupShop",
            Active = false,
            Components = [this],
            Children =
            [
                new Window
                {
                    Width = 1180,
                    Height = 470,
                    Components = [tween],
                    Page = new Row
                    {
                        Gap = 40,
                        Children =
                        [
                            shopKeeper,
                            new Column
                            {
                                Gap = 16,
                                Grow = 1,
                                Align = .5f,
                                Children =
                                [
                                    new Label { Key = "VH_SHOPKEEPER", Style = Theme.Heading.At(42) },
                                    new Rule(),
                                    messageTMP,
                                    new Panel
                                    {
                                        Components = [new DecoPopup { loopTime = 1.2f }],
                                        Children = [new Label { Key = "VH_TAP_ANYWHERE", Style = Theme.Small }],
                                    },
                                ],
                            },
                        ],
                    },
                },
                new Panel { Children = [button] }, // above the window
            ],
        };

    /// <param name="animation">Empty: the keeper is not there.</param>
    public void Set(string msg, Action yesAction, string animation)
    {
        messageTMP.Text = msg;
        // Replaces the action of the line before, so a tap answers only the present one.
        button.Clicked = yesAction;
        // Comes before the tween and the gesture, so that both start on a node that is already
        // active.
        Node.Active = true;
        tween.CreateTween();
        // An empty name hides him, and the Play after it then does nothing, because no clip has
        // that name. A name he does not know leaves him visible without a new gesture.
        shopKeeper.Active = animation != "";
        shopKeeper.Play(animation);
    }
}
