/*
 * Builds a hidden fade group with a row of totals at the top and a home medallion on the right,
 * and keeps the totals fresh while the group is shown. Layout has to run first, since it creates
 * the labels and puts this component on the group. Enabling the component starts Follow, which
 * calls SetUp about once a second while the group is here. SetUp copies the player's figures into
 * the labels and points the home button at the main city.
 */
namespace Vardholm.Client;

/// <summary>The totals of the kingdom, shown in place of the HUD when the map is seen from far away.</summary>
public sealed class KingdomOverview : Component
{
    public Label? totalArmyTMP,
        totalCitiesTMP,
        goldTmp,
        saphirTmp;
    /// <summary>
    /// Not nullable, unlike the other four labels: SetUp writes to it without a check and fails if
    /// Layout has not run.
    /// </summary>
    public Label kpTMP = null!;

    /// <summary>The way back to the main city.</summary>
    public readonly FocusPanel home = new();

    public FadeGroup Layout()
    {
        var group = new FadeGroup
        {
            Name = "KingdomOverview",
            Components = [this],
            Children =
            [
                new Panel
                {
                    Anchor = Anchor.Right,
                    Margin = Theme.Margin,
                    Move = new(FocusPanel.Way, 0),
                    Components = [home],
                    Children =
                    [
                        new Medallion("city", 112)
                        {
                            Name = "ShowHome",
                            Face = Theme.Lacquer,
                            CaptionKey = "VH_HUD_HOME",
                            Clicked = home.SetFocus,
                        },
                    ],
                },
                new Panel
                {
                    Anchor = Anchor.Top,
                    Margin = Theme.Margin,
                    Look = Looks.Plate,
                    Children =
                    [
                        new Row
                        {
                            Margin = 20,
                            Gap = 48,
                            Children =
                            [
                                totalArmyTMP = new Label { Style = Theme.LightStrong.At(36), Sprites = ["army"] },
                                Total("cities", out totalCitiesTMP),
                                Total("gold", out goldTmp),
                                Total("sapphire", out saphirTmp),
                                Total("valour", out kpTMP),
                            ],
                        },
                    ],
                },
            ],
        };
        group.Show(false);
        return group;
    }

    static Row Total(string icon, out Label label) =>
        new() { Gap = 12, Children = [label = new Label { Style = Theme.LightStrong.At(36) }, new Icon(icon, 44)] };

    protected override void OnEnable() => Run(Follow);

    /// <summary>The kingdom goes on earning and fighting while it is looked at.</summary>
    async Task Follow()
    {
        while (true)
        {
            // The wait comes first, so this loop brings no figures in the first second. Whoever
            // needs them at once has to call SetUp.
            await RealSeconds(1);
            if (Node is FadeGroup { Here: true })
                SetUp();
        }
    }

    public void SetUp()
    {
        // Without player data the labels and the home target stay as they were.
        if (GameManager.Data?.player is not { } player)
            return;
        home.focus = player.mainCityLoc;
        // This total comes from GameController, not from the player. The tag picks sprite 0 of the
        // label, "army", where the other totals have an Icon beside them.
        totalArmyTMP?.Text = NumberFormat.Format(GameController.totalArmy) + " <sprite=0>";
        totalCitiesTMP?.Text = $"{player.cities.Count}";
        goldTmp?.Text = NumberFormat.Format(player.gold);
        saphirTmp?.Text = NumberFormat.Saphirs(player.sapphire);
        kpTMP.Text = NumberFormat.Format(player.valorPoint);
    }
}
