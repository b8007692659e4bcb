namespace Vardholm.Client;

partial class ShopPanel
{
    public const float Between = 60;
    const float High = 754,
        Edge = 20;

    /// <summary>A section counts as reached a little before its edge.</summary>
    const float Nearly = 200;

    readonly ShopDetailPanel detail = new();
    readonly BundlesPanel bundles = new();
    readonly Window window = new() { TitleKey = "VH_HUD_SHOP", Dark = true };
    readonly Scroll view = new() { Sideways = true };
    readonly Stack tabPlace = new() { Grow = 1 };
    readonly Panel back = Arrow("back", -1),
        next = Arrow("next", 1);

    /// <summary>What is in the shop just now, and where along the strip it begins.</summary>
    readonly List<(ShopSection Section, float At)> sections = [];
    Tabs tabs = new();

    /// <summary>One for each section that has something to sell.</summary>
    public IReadOnlyList<Tab> Tabs => tabs.All;

    public Widget Layout()
    {
        var purse = Counters.Sapphires(() => MoveTo("sapphir"));
        purse.Width = 266;
        window.Close = Ways.Close;
        window.Page = new Column
        {
            Children = [new Row { Children = [new Stack { Width = Edge - 6 }, tabPlace, new Stack { Width = 24 }, purse, new Stack { Width = 5 }] }],
        };
        // From beam to beam, so that nothing is cut off before it.
        (view.Anchor, view.Width, view.Height, view.Move) = (Anchor.Centre, Window.Full.X - 2 * WindowFrame.Beam, High + 2 * Edge, new(0, 62));
        ((Medallion)back.Children[0]).Clicked = () => Step(-1);
        ((Medallion)next.Children[0]).Clicked = () => Step(1);
        return new Stack
        {
            Name = "ShopPanel",
            Active = false,
            Components = [this, new Door(Screen.Shop)],
            Children = [window, Free(), view, back, next, detail.Layout(), bundles.Layout(), detail.Moment.Layout()],
        };
    }

    /// <summary>A sign on the lower beam, since the test store takes no money.</summary>
    static Panel Free() =>
        new()
        {
            Anchor = Anchor.Centre,
            Height = 52,
            Move = new(0, Window.Full.Y / 2 - 24),
            Children =
            [
                new Plate(),
                new Row
                {
                    Children = [new Stack { Width = 28 }, new Label { Key = "VH_TESTSTORE_FREE", Style = Theme.Light }, new Stack { Width = 28 }],
                },
            ],
        };

    /// <summary>For whoever came for sapphires: the way back to what they are wanted for.</summary>
    public Action? Return
    {
        set =>
            window.Back =
                value == null
                    ? null
                    : () =>
                    {
                        Return = null;
                        value();
                    };
    }

    /// <summary>On the beam, while there is more on that side.</summary>
    static Panel Arrow(string icon, float side) =>
        new()
        {
            Anchor = Anchor.Centre,
            Move = new(side * (Window.Full.X / 2 - 15), 50),
            Children = [new Medallion(icon, 64) { Face = Theme.Walnut, Components = [new Shortcut(side < 0 ? Key.Left : Key.Right)] }],
        };

    void Furnish(ShopStock stock)
    {
        float place = view.Position;
        sections.Clear();
        var strip = new Row { Margin = Edge, Children = [new Stack { Width = Edge }] };
        float at = 0;
        foreach (var section in ShopSection.All)
        {
            if (section.Furnish(stock) is not { } wall)
                continue;
            sections.Add((section, at));
            strip.Add(wall);
            strip.Add(new Stack { Width = section == ShopSection.All[^1] ? Edge : Between });
            at += wall.Width + Between;
        }
        view.DestroyChildren();
        view.Add(strip);
        view.Position = place;
        tabPlace.DestroyChildren();
        tabPlace.Add(
            tabs = new(sections.Select(s => new Tab(s.Section.Icon) { Name = s.Section.Key, Key = s.Section.TitleKey }))
            {
                Changed = index => GlideTo(sections[index].At),
            }
        );
        tabs.All.FirstOrDefault(tab => tab.Name == "other")?.Badge.Add(new NotificationUI { notificationName = Badges.GemsInShop });
    }

    float PlaceOf(string key) => sections.FirstOrDefault(s => s.Section.Key == ShopSection.Find(key)).At;

    /// <summary>Scrolls there.</summary>
    public void MoveTo(string key) => GlideTo(PlaceOf(key));

    void Place(string key) => view.Position = PlaceOf(key);

    void GlideTo(float place) => view.GlidesTo(place);

    void Step(int by) => GlideTo(sections[Math.Clamp(tabs.Chosen + by, 0, sections.Count - 1)].At);

    /// <summary>The tab of the section that the view begins with; at the very end it is the last.</summary>
    void FollowView()
    {
        if (sections.Count == 0)
            return;
        int seen =
            view.End > 0 && view.Position > view.End - 1
                ? sections.Count - 1
                : Math.Max(0, sections.FindLastIndex(s => s.At <= view.Position + Nearly));
        if (tabs.Chosen != seen)
            tabs.Chosen = seen;
        (back.Active, next.Active) = (seen > 0, seen < sections.Count - 1);
    }
}
