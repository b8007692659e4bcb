/*
 * Opens a ring card at a camp's place on the map, with its strength on a plate above and buttons
 * for attack and details. Layout wires the buttons and assembles the card, so it has to run before
 * Setup, which fills the widgets for one camp and then opens the card. The attack button fires a
 * state machine trigger and passes no camp along; the info button hands the current camp to the
 * fuller panel. One event closes both the card and that panel.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The card on a marauder camp: how strong it is, and what an attack costs.</summary>
public sealed class PveMaraudersInfoPanel : Component
{
    readonly MapRing card = new() { Name = "PveMaraudersInfoPanel", Arc = (0, .45f) };
    readonly LevelShield level = new(0, 92) { Face = Theme.Rarity[2] };
    readonly Avatar face = new(Person.Of(), 92);
    readonly Banner flag = new(Standard.Of([]), 108);
    readonly Label army = new() { Style = Theme.LightStrong.At(32), Sprites = ["army"] };
    readonly RingButton attackButton = new("attack", 128, Theme.Yellow, "VH_RING_ATTACK") { Name = "AttackCamp" };
    readonly RingButton infoBtn = new("info", 92, Theme.Walnut, "VH_RING_INFO") { Name = "CampInfo", Sound = Sounds.EachTap };
    readonly MapNote reason = new(330);
    readonly PveMaraudersPanel marauderInfoPanel = new();
    /// <summary>
    /// An empty camp until the first Setup, so the field is never null.
    /// </summary>
    MaraudersData _maraudersData = new();

    public Widget Layout()
    {
        attackButton.Price.Sprites = ["supplies"];
        attackButton.Price.Active = true;
        attackButton.Clicked = () => hub.fsmController.SetTrigger(Triggers.AttackFromTarget);
        card.Stand(Head(), new Vector2(0, -MapRing.Radius - 60));
        // Reads the field at the time of the click, so the details are those of the camp last set
        // up, though the handler is assigned once.
        infoBtn.Clicked = () => marauderInfoPanel.Setup(_maraudersData);
        card.Stand(infoBtn, -74);
        card.Stand(attackButton, 74);
        card.Stand(reason, new Vector2(0, 110));
        card.Add(this);
        return new Stack { Children = [card, marauderInfoPanel.Layout()] };
    }

    Plate Head() =>
        new()
        {
            Width = 580,
            Height = 124,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 16,
                    Children =
                    [
                        flag,
                        face,
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [new Label { Key = "VH_MARAUDER", Style = Theme.HeadingLight }, army],
                        },
                        level,
                    ],
                },
            ],
        };

    protected override void OnEnable() =>
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseMarauderInformationPanel), Close, WhileShown);

    /// <summary>
    /// The details are a sibling of the card in the stack, not its child, so they are closed
    /// separately.
    /// </summary>
    void Close(string _)
    {
        marauderInfoPanel.Close();
        card.RingCloses();
    }

    public void Setup(MaraudersData camp)
    {
        _maraudersData = camp;
        var look = PveItemCustoScriptable.Of(camp.level);
        look.Show(face);
        flag.Standard = look.Banner;
        (level.Level, army.Text) = (camp.level, NumberFormat.Format(camp.power) + " <sprite=0>");
        // The price follows from the camp's level, not from its power.
        attackButton.Price.Text = SpriteFormat.Supplies(Utils.GetSuppliesConsoForPve(camp.level), 0);
        // While the watcher is active the attack button goes away and the note gives the reason.
        // Both are set on every Setup, so nothing lingers from the camp before.
        bool isGuarded = me.IsWatcherActive;
        attackButton.Active = !isGuarded;
        reason.Text = isGuarded ? Utils.Text("VH_CARD_GUARDING") : "";
        card.Open(camp.worldPos);
    }
}
