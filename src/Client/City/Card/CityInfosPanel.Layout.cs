/*
 * Builds the ring for a city's card and hangs the component on it; the rest of the class then
 * fills, blocks, hides and opens these same widgets through their fields.
 */
using System.Numerics;

namespace Vardholm.Client;

partial class CityInfosPanel
{
    /// <summary>Where the buttons stand on the ring: degrees from its top, to either side.</summary>
    const float High = 74,
        Low = 152;

    readonly MapRing card = new() { Name = "CityInfosPanel" };
    readonly CityHead head = new();
    readonly RingButton scoutButton = new("spyglass", 128, Theme.Lacquer, "VH_CARD_SCOUT") { Name = "Scout" },
        attackButton = new("attack", 128, Theme.Yellow, "VH_RING_ATTACK") { Name = "Attack" },
        infobtnGO = new("info", 92, Theme.Walnut, "VH_RING_INFO") { Name = "CityInfo", Sound = Sounds.EachTap },
        reportButton = new("reports", 92, Theme.Walnut, "VH_CARD_REPORT") { Name = "CityReport", Sound = Sounds.EachTap };
    readonly MapNote xpTimeLeft = new(330),
        reason = new(330);

    public Widget Layout()
    {
        scoutButton.Price.Sprites = ["army"];
        (scoutButton.Price.Text, scoutButton.Price.Active) = ("1 <sprite=0>", true);
        card.Stand(head, new Vector2(0, -MapRing.Radius - 60));
        card.Stand(scoutButton, -High);
        card.Stand(attackButton, High);
        // This place, mirrored to that of reportButton, holds only while the city has a report:
        // without one, FindReport hides reportButton and moves this button to 180, the bottom of
        // the ring.
        card.Stand(infobtnGO, -Low);
        card.Stand(reportButton, Low);
        card.Stand(xpTimeLeft, new Vector2(0, -MapRing.Radius + 60));
        // Filled by ShowChoices with the refusal, while the scout and attack buttons are hidden.
        card.Stand(reason, new Vector2(0, 110));
        card.Add(this);
        return card;
    }
}
