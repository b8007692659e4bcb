/*
 * Lets the player type a gift code and hand it in. Open resets and shows the panel, and each
 * change of the text runs OnChangeText, which decides whether the claim button can be used. The
 * button leads to OnClickPromoCode, which sends the code and then either marks the field as wrong
 * or closes the panel and reveals the reward.
 */
namespace Vardholm.Client;

/// <summary>The player has a code for a gift.</summary>
public sealed class RedeemPanelScript : Component
{
    const int minimalCodeLength = 4,
        Longest = 24;

    readonly Field inputField = new()
    {
        Name = "CodeField",
        Style = Theme.Figure.At(44),
        Height = 96,
        Limit = Longest,
    };
    readonly Label invalidTMP = new()
    {
        Style = Theme.Strong.In(Theme.Loss),
        Align = .5f,
        Lines = 2,
        Height = 76,
    };
    readonly YesButton claimBTN = new()
    {
        Name = "ClaimCode",
        Key = "VH_CLAIM",
        Size = ButtonSize.Large,
    };
    readonly Panel window = new()
    {
        Anchor = Anchor.Centre,
        Width = 900,
        Height = 740,
    };

    public Widget Layout()
    {
        inputField.Changed = _ => OnChangeText();
        inputField.Entered = _ => claimBTN.Click();
        claimBTN.Clicked = () => Run(OnClickPromoCode);
        window.Add(
            new Window
            {
                Width = 900,
                Height = 740,
                Close = Close,
                Page = new Column
                {
                    Gap = 20,
                    Children =
                    [
                        new Stack { Height = 70 },
                        ShopParts.Named("VH_CODE_TITLE", Theme.Heading.At(42)),
                        new Rule(),
                        ShopParts.Named("VH_CODE_TEXT", Theme.Body.At(32)),
                        inputField,
                        invalidTMP,
                        ShopParts.Room(),
                        claimBTN,
                    ],
                },
            }
        );
        window.Add(
            new Panel
            {
                Anchor = Anchor.Top,
                Move = new(0, -54),
                Children = [new Seal("gift", 168) { Face = Theme.Green }],
            }
        );
        return new Stack
        {
            Name = "RedeemPanel",
            Active = false,
            Components = [this],
            Children = [Shade.With(Close), window],
        };
    }

    public void Open()
    {
        inputField.Text = "";
        // Called directly so that the old message, the wrong mark and the button are reset even if
        // setting Text raises no Changed.
        OnChangeText();
        Node.Active = true;
        window.Opens();
        inputField.Focus();
    }

    void Close() => Node.Active = false;

    void OnChangeText()
    {
        invalidTMP.Text = "";
        inputField.Wrong = false;
        // Trimmed just as when it is sent, so spaces do not count: " abc " has three characters
        // and leaves the button off.
        claimBTN.Interactable = inputField.Text.Trim().Length >= minimalCodeLength;
    }

    async Task OnClickPromoCode()
    {
        // A null answer ends here, with the panel and the typed code kept. WrongPromoCode is
        // passed along because the branch below deals with that code itself.
        if (await Orders.Give(VHApi.GetPromoCode(inputField.Text.Trim()), Codes.WrongPromoCode) is not { } answer)
            return;
        if (answer.vhCode.code == Codes.WrongPromoCode)
        {
            // Message and mark stay until the next change of the text, when OnChangeText clears
            // them.
            invalidTMP.Text = Utils.Text("VH_CODE_WRONG");
            inputField.Wrong = true;
            inputField.Refuses();
        }
        else if (answer.Read<RewardData>() is { } reward)
        {
            Close();
            Ways.Close(); // the gift is revealed over the map
            hub.rewardList.SetupReward(reward);
            hub.vhTracking.RecordSoftTransaction("PromoCode", reward);
        }
    }
}
