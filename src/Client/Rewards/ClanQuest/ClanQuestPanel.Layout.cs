/*
 * Makes the views of the clan quest, one of which stands on the page at a time: the running quest,
 * the wait for the next one, or the advice to find a clan. Refresh empties the page and puts the
 * fitting view there. The clan's progress is read while a view is built, so new progress shows
 * only after another Refresh, whereas the timers are given as functions to a Ticker. Waiting and
 * NoClan share Notice, which sets a plate before an empty road.
 */
namespace Vardholm.Client;

partial class ClanQuestPanel
{
    readonly Stack page = new();

    static GamePlayEventStep[] Steps => GameSettings.weeklyClanQuest;

    /// <summary>
    /// The page starts empty; Refresh gives it its first view.
    /// </summary>
    public Widget Layout() => new Stack { Components = [this], Children = [page] };

    static Column Running()
    {
        // A missing clan counts as no progress. The same number goes to the road, the heading and
        // the stops, so they cannot disagree.
        long done = hub.gameData.MyClan?.quest ?? 0;
        return new()
        {
            Gap = 20,
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Height = 100,
                    Children = [Road(done, Standard.Of(hub.gameData.MyClan?.etendard ?? [])), Heading(done)],
                },
                new Label
                {
                    Key = "VH_CLANQUEST_HOW",
                    Style = Theme.Strong,
                    Align = .5f,
                },
                new Row
                {
                    Height = 316,
                    Gap = 16,
                    Children = [.. Steps.Select((step, index) => new ClanQuestItem(index, step, done))],
                },
            ],
        };
    }

    static Drawing Road(long done, Standard? banner)
    {
        // Four steps put their stops at .25, .5, .75 and 1 of the road, so the last stands at its
        // end.
        var stops = Steps.Select((_, index) => (index + 1f) / Steps.Length).ToArray();
        // The goals have to rise from step to step: Along takes this count as the index of the
        // next stop.
        int reached = Steps.Count(step => step.goal <= done);
        return new((c, size) => RoadArt.Draw(c, size, stops, reached, Along(done, reached), banner));
    }

    /// <summary>Stops stand evenly, whatever lies between their goals.</summary>
    static float Along(long done, int reached)
    {
        // Past the last goal there is no next step to look up, so this has to come before
        // Steps[reached] is read. It also answers for an empty list, before anything is divided by
        // its length.
        if (reached >= Steps.Length)
            return 1;
        long from = reached == 0 ? 0 : Steps[reached - 1].goal;
        // Whole stops reached plus the share of the way to the next, as a part of the road. With
        // goals 100, 300, 600 and 1000 and 400 done, two are reached and a third of the next
        // stretch is walked: (2 + 100 / 300) / 4, about .58. Max keeps the divisor at 1 or more.
        return (reached + (float)(done - from) / Math.Max(1, Steps[reached].goal - from)) / Steps.Length;
    }

    /// <summary>At first the clan's banner stands in the corner.</summary>
    static Plate Heading(long done) =>
        new()
        {
            Anchor = done == 0 ? Anchor.Top : Anchor.TopLeft,
            Margin = 18,
            Children =
            [
                new Column
                {
                    Margin = 16,
                    Children =
                    [
                        new Label { Key = "VH_CLANQUEST_MARCH", Style = Theme.HeadingLight.At(38) },
                        new Label { Style = Theme.LightStrong, Components = [new Ticker(() => "<sprite=clock> " + Timer("VH_ACTIVE_FOR"))] },
                    ],
                },
            ],
        };

    /// <summary>
    /// The key does more than choose the words: Timer counts to the end of the quest for
    /// VH_ACTIVE_FOR and to the start of the next one for any other key, such as this.
    /// </summary>
    static Stack Waiting() =>
        Notice(
            "VH_CLANQUEST_REST",
            "VH_CLANQUEST_NEXT",
            new Label
            {
                Style = Theme.Display.At(62),
                Align = .5f,
                Components = [new Ticker(() => Timer("VH_ACTIVE_IN"))],
            }
        );

    /// <summary>
    /// Seen only while the quest runs; outside its days Refresh shows Waiting, with or without a
    /// clan.
    /// </summary>
    static Stack NoClan() =>
        Notice(
            "VH_CLANQUEST_ALONE",
            "VH_CLANQUEST_JOIN",
            new GoldButton
            {
                Key = "VH_CLANQUEST_FIND",
                Icon = "clan",
                Size = ButtonSize.Large,
                Anchor = Anchor.Top,
                Clicked = () => hub.uiManager.clanPanelSelector.SelectPanel("ClanList"),
            }
        );

    /// <summary>
    /// The widget below has to be made anew for each call, because Refresh destroys what stood on
    /// the page.
    /// </summary>
    static Stack Notice(string title, string text, Widget below) =>
        new()
        {
            Children =
            [
                Road(0, null),
                new Plate
                {
                    Anchor = Anchor.Centre,
                    Children =
                    [
                        new Column
                        {
                            Width = 800,
                            Margin = 40,
                            Gap = 14,
                            Children =
                            [
                                new Label
                                {
                                    Key = title,
                                    Style = Theme.HeadingLight.At(50),
                                    Align = .5f,
                                },
                                new Label
                                {
                                    Key = text,
                                    Style = Theme.Light.At(34),
                                    Align = .5f,
                                    Lines = 0,
                                },
                                below,
                            ],
                        },
                    ],
                },
            ],
        };
}
