/*
 * Builds the screen of the reveal and fills it for each batch. Layout hangs this component on a
 * panel that starts inactive; ShowFirst switches that panel on and Forget switches it off. Loose
 * rewards go into rewardContent through Stand, which needs rList filled by Make first, while a bag
 * of items uses the stack made in the constructor. Clear destroys the loose widgets and hides the
 * stack before the next batch.
 */
namespace Vardholm.Client;

partial class AchievementRewardAnim
{
    readonly Button closeButton = new() { Name = "CloseReward", Components = [new ExitClickPanelBlocker(), new Shortcut(Key.Enter)] };
    readonly Row rewardContent = new() { Anchor = Anchor.Centre, Move = new(0, 20) };
    readonly Label title = new() { Style = Theme.Display.At(72), Align = .5f },
        hint = new() { Style = Theme.OnMap.In(Theme.CreamSoft), Align = .5f };
    readonly Beams beams = new(1150, Theme.Gold.Light.WithAlpha(70), 24);
    readonly Sky sky = new();

    readonly BigLootBoxPanel pages;
    readonly Stack multipleItemOpeningReward;

    public AchievementRewardAnim()
    {
        // Made here because pages and the stack share these two widgets, and a field initializer
        // could not refer to GoOn.
        var (vault, great) = (new Vault(), new BigItemReveal());
        pages = new(vault, great) { Done = GoOn };
        multipleItemOpeningReward = new() { Active = false, Children = [vault, pages.Layout(), great.Layout()] };
    }

    public Widget Layout()
    {
        closeButton.Clicked = OnClickClose;
        closeButton.Add(rewardContent);
        return new Panel // it appears as a whole, not darkness first
        {
            Name = "RewardPanel",
            Active = false,
            Components = [this],
            Children =
            [
                new Backdrop(),
                sky,
                beams,
                closeButton,
                new Panel
                {
                    Anchor = Anchor.Top,
                    Margin = 70,
                    Children = [title],
                },
                new Panel
                {
                    Anchor = Anchor.Bottom,
                    Margin = 36,
                    Children = [hint],
                },
                multipleItemOpeningReward,
            ],
        };
    }

    /// <summary>The light tells what was won before it is seen.</summary>
    void Stand(Batch batch)
    {
        // Batches gives an item a batch to itself, so rList[0] is its card and the cast holds. A
        // gem that leads a page of several goods gets the general words and light.
        var (words, light) = batch.Rewards[0].Key switch
        {
            "Item" => ("VH_REWARD_ITEM", Theme.Rarity[((AchievementRewardEquipementItem)rList[0]).Card.Rarity]),
            "Gem" when batch.Rewards.Count == 1 => ("VH_REWARD_GEM", Theme.Blue),
            _ => ("VH_REWARD_DONE", Theme.Lacquer),
        };
        (title.Key, hint.Key) = (words, words == "VH_REWARD_ITEM" ? "VH_REWARD_TURN" : "VH_REWARD_GOON");
        (sky.Colour, beams.Light) = (light, light.Light.WithAlpha(70));
        // Goods shrink as the batch grows: five at scale .6 are 240 wide each, and with four gaps
        // of 24 they take 1296.
        rewardContent.Gap = batch.Rewards.Count > 3 ? 24 : 64;
        foreach (var thing in rList)
            rewardContent.Add(thing.Layout());
    }
}
