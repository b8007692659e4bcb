/*
 * Builds and fills the screen on which a raid on a marauder camp is confirmed. Layout arranges the
 * widgets once and ties them to their handlers. ShowCamp fills what depends on the camp and the
 * player and chooses between the order and a refusal; ShowNumbers writes what depends on the
 * number of soldiers and the supplies. Both read the raid held by the other half of the class, so
 * it must be set before either runs.
 */
namespace Vardholm.Client;

partial class ConfirmAttackMarauderPanel
{
    readonly Window window = new()
    {
        Name = "ConfirmAttackMarauderPanel",
        Active = false,
        Width = 1540,
        Height = 920,
        TitleKey = "VH_CAMP_TITLE",
        Close = Ways.Close,
    };
    readonly AttackSide playerSide = new(false);
    readonly CityView camp = new(MapArt.Camps[0]);
    readonly Avatar chief = new(Person.Of(), 164);
    readonly Banner banner = new(Standard.Of([]), 164);
    readonly LevelShield campLevel = new(0, 78)
    {
        Face = Theme.Rarity[2],
        Anchor = Anchor.TopLeft,
        Move = new(-30, -24),
    };
    readonly SoldierChoice unitSelection = new();
    readonly Fact travelTime = new("clock", "VH_ATK_TIME"),
        attack = new("attack", "VH_ATK_POWER"),
        marauders = new("marauder", "VH_CAMP_ARMY"),
        gold = new("gold", "VH_CAMP_GOLD");
    readonly Label remark = new()
    {
        Style = Theme.Body,
        Strong = Theme.Gain,
        Grow = 1,
    };
    readonly SourceList sources = new();
    readonly PveSuppliesRefill refill = new();
    readonly PveSuppliesDisplay playerSupplies;
    readonly GoldButton attackBTN = new()
    {
        Name = "ConfirmRaid",
        Components = [new Shortcut(Key.Enter)],
        Key = "VH_ATK_ATTACK",
        Icon = "attack",
        Size = ButtonSize.Large,
        Width = 440,
        Sound = "",
    };
    readonly Column send = new() { Gap = 16 };
    readonly Refusal refusal = new() { Grow = 1 };

    /// <summary>
    /// Made in the constructor because a field initialiser cannot refer to the instance method
    /// ShowNumbers. The display receives it as a callback, so the numbers can be drawn again from
    /// there.
    /// </summary>
    public ConfirmAttackMarauderPanel() => playerSupplies = new(refill, ShowNumbers);

    public Widget Layout()
    {
        unitSelection.Changed = OnMoveSlider;
        // The position is read at the click, so no raid is needed yet while the layout is built.
        unitSelection.Source.Clicked = () => sources.Open(raid.Target.position, ChangeSource);
        attackBTN.Clicked = OnClicConfirmAttack;
        // Choice, facts, remark and decision share one column, so that ShowCamp can hide them with
        // a single switch.
        foreach (var part in (Widget[])[unitSelection, Facts(), remark, Decision()])
            send.Add(part);
        window.Page = new Column { Gap = 16, Children = [Sides(), send, refusal] };
        window.Add(this);
        window.Add(
            new Door(FSMEvents.EventsName.OpenMarauderConfirmeAttackPanel, FSMEvents.EventsName.CloseMarauderConfirmeAttackPanel) { AtOnce = true }
        );
        return new Stack { Children = [window, sources.Layout(), refill.Layout()] };
    }

    /// <summary>
    /// AttackSide can only show a PlayerData, so the camp's side is put together here. Chief before
    /// banner at the right edge mirrors the player's banner before portrait.
    /// </summary>
    Sides Sides() =>
        new(
            playerSide,
            [camp, campLevel],
            new()
            {
                Key = "VH_MARAUDER",
                Style = Theme.HeadingLight.At(30),
                Align = .5f,
            },
            new Column
            {
                Grow = 1,
                Children =
                [
                    new Row
                    {
                        Gap = 24,
                        Align = 1,
                        Children = [chief, banner],
                    },
                ],
            }
        );

    Row Facts() =>
        new()
        {
            Gap = 16,
            Height = 120,
            Children = [travelTime, attack, marauders, gold],
        };

    Row Decision() =>
        new()
        {
            Height = 124,
            Gap = 20,
            Children = [playerSupplies, attackBTN],
        };

    void ShowCamp()
    {
        playerSide.Show(me);
        // Chief and banner follow from the level of the camp alone.
        var look = PveItemCustoScriptable.Of(raid.Target.level);
        look.Show(chief);
        (banner.Standard, camp.City) = (look.Banner, raid.Target.meshSO);
        campLevel.Level = raid.Target.level;
        attackBTN.Interactable = true;
        // This and the refusal exclude each other: while the watcher is active the whole order
        // disappears and the reason takes its place.
        send.Active = !me.IsWatcherActive;
        refusal.Show(me.IsWatcherActive ? "VH_CARD_GUARDING" : null);
        // Goes through the same handler as a move of the choice, with the amount wanted so far, so
        // a new camp does not keep the old selection's result.
        OnMoveSlider(unitSelection.Wanted);
    }

    void ShowNumbers()
    {
        // Equal strength is not enough: 500 against 500 counts as a loss, which colours the attack
        // and replaces the prisoners with a warning.
        bool wins = Attack > raid.Target.power;
        unitSelection.Show(unitSelected, raid.From);
        // Depends on the number of soldiers too, so it is computed again with every change. The
        // false stands where AttackPlan passes its unwillingness, which plays no part against a
        // camp.
        travelTime.Show(Utils.FormatDate2Infos(Utils.CalculateTravelTimeSpan(raid.Path.Length, unitSelected, false)));
        attack.Show(NumberFormat.Format(Attack), wins ? Theme.Gain : Theme.Loss);
        marauders.Show(NumberFormat.Format(raid.Target.power));
        gold.Show(loot.Gold(raid.Target));
        remark.Style = wins ? Theme.Body : Theme.Strong.In(Theme.Loss);
        remark.Text = wins ? loot.Prisoners(raid.Target) : Utils.Text("VH_CAMP_WEAK");
        playerSupplies.Setup(Supplies);
        // WhyNot gives null when nothing stands in the way. Blocked is decided here each time,
        // apart from Interactable, which ShowCamp sets.
        attackBTN.Blocked = WhyNot() != null;
    }
}
