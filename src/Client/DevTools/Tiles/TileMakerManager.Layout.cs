using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class TileMakerManager
{
    const int PreviewSize = 128;
    const float EntrySize = 126,
        ColourSize = 84,
        LibraryWidth = 420,
        PropertiesWidth = 430;
    readonly Dictionary<MeshSO, SKImage> previews = [];
    readonly Choice selectBiome = new() { Name = "SelectBiome" };
    readonly Column propsLibraryList = new() { Name = "PropsLibraryList", Gap = 8 },
        propsInTileList = new() { Name = "PropsInTileList", Gap = 4 };
    readonly VHToggle propsLibraryShowVariants = new();
    readonly Row propsVariations = new()
    {
        Name = "PropsVariations",
        Gap = 8,
        Height = ColourSize,
    };
    readonly Label propsNameInLibrary =
            new()
            {
                Name = "PropsNameInLibrary",
                Style = Theme.Strong,
                Height = 40,
            },
        notice =
            new()
            {
                Style = Theme.Small,
                Lines = 2,
                Grow = 1,
            };
    readonly DragPreview dragPreview = new() { Name = "DragPreview", Active = false };
    readonly Field[] positionTF = Fields("Position"),
        rotationTF = Fields("Rotation"),
        scaleTF = Fields("Scale");
    readonly Field rotateAllPropsTF = new()
    {
        Name = "RotateAllPropsAngle",
        Text = "120",
        Height = 56,
        Grow = 1,
    };
    readonly AmountSlider zoomSlider = new()
    {
        Name = "ZoomSlider",
        Min = .5f,
        Max = 2,
        Value = 1,
        Grow = 1,
    };
    readonly Row toolBar = new() { Name = "ToolBar", Gap = 8 };
    readonly Icon compass = new("compass-needle", 56);
    readonly TileView mainArea;

    /// <summary>The prop whose colours are shown.</summary>
    MeshSO? colourful;

    public TileMakerManager()
    {
        history = new([]) { Changed = ShowProps };
        selectBiome.Options = [.. BiomeList.Select(biome => biome.biomeName)];
        propsLibraryShowVariants.callback = _ => PopulateLibrary();
        selectBiome.Changed = _ =>
        {
            PopulateLibrary();
            isStale = true;
        };
        zoomSlider.Changed = zoom =>
        {
            turntable.zoom = zoom;
            isStale = true;
        };
        foreach (var field in (Field[])[.. positionTF, .. rotationTF, .. scaleTF])
            field.Changed = _ => ReadFields();
        mainArea = new()
        {
            Name = "MainArea",
            Grow = 1,
            Pressed = PressTile,
            Dragged = DragOnTile,
            Released = LetGo,
            Marks = DrawMarks,
        };
    }

    public Widget Layout()
    {
        toolBar.Add(Mode("Move", "ToolBarMove", HandleMode.Move));
        toolBar.Add(Mode("Turn", "ToolBarRotate", HandleMode.Rotate));
        toolBar.Add(Mode("Scale", "ToolBarScale", HandleMode.Scale));
        toolBar.Add(DevPanel.Act("None", HideHandle, "ToolBarNone"));
        ShowProps();
        return new Stack
        {
            Name = "TileMaker",
            Components = [this],
            Children =
            [
                new Window
                {
                    Title = "Tile props",
                    Close = Close,
                    Page = new Column
                    {
                        Gap = 14,
                        Children =
                        [
                            new Row
                            {
                                Gap = 20,
                                Grow = 1,
                                Children = [Library(), View(), Properties()],
                            },
                            Menu(),
                        ],
                    },
                },
                dragPreview,
            ],
        };
    }

    Column Library() =>
        new()
        {
            Width = LibraryWidth,
            Gap = 10,
            Children =
            [
                selectBiome,
                DevPanel.Line(new Label { Text = "All colours", Style = Theme.Small }, propsLibraryShowVariants.Layout()),
                List(propsLibraryList),
                propsNameInLibrary,
            ],
        };

    Column View() =>
        new()
        {
            Grow = 1,
            Gap = 10,
            Children =
            [
                mainArea,
                new Row
                {
                    Gap = 14,
                    Height = 70,
                    Children =
                    [
                        new Button
                        {
                            Name = "ResetCompass",
                            Width = 64,
                            Height = 64,
                            Clicked = () =>
                            {
                                turntable.Reset();
                                ShowView();
                            },
                            Children = [compass],
                        },
                        zoomSlider,
                        DevPanel.Act(
                            "1:1",
                            () =>
                            {
                                turntable.zoom = 1;
                                ShowView();
                            },
                            "ResetScale"
                        ),
                    ],
                },
            ],
        };

    Column Properties() =>
        new()
        {
            Width = PropertiesWidth,
            Gap = 8,
            Children =
            [
                Group("Position", positionTF),
                Group("Rotation", rotationTF),
                Group("Scale", scaleTF),
                propsVariations,
                Group("Turn all by degrees", [rotateAllPropsTF, DevPanel.Act("Turn", RotateAll, "RotateAllPropsButton")]),
                List(propsInTileList),
            ],
        };

    Row Menu() =>
        new()
        {
            Gap = 12,
            Children =
            [
                DevPanel.Act("New", NewTile, "NewTile"),
                DevPanel.Act("Undo", history.Undo, "UndoTile"),
                DevPanel.Act("Redo", history.Redo, "RedoTile"),
                toolBar,
                notice,
                DevPanel.Act("Paste", LoadFromClipBoard, "LoadFromClipboard"),
                DevPanel.Act("Copy", SaveToClipBoard, "SaveToClipboard"),
                DevPanel.Act("On the map", ShowOnMap, "TileOnMap"),
            ],
        };

    static Scroll List(Widget rows)
    {
        var list = new Scroll { Bar = Looks.ScrollBar, Grow = 1 };
        list.Add(rows);
        return list;
    }

    static Column Group(string name, Widget[] fields) =>
        new() { Children = [new Label { Text = name, Style = Theme.Small }, new Row { Gap = 8, Children = fields }] };

    static Field[] Fields(string group) =>
        [
            .. "XYZ".Select(axis => new Field
            {
                Name = $"{group}{axis}",
                Height = 56,
                Limit = 9,
                Grow = 1,
            }),
        ];

    PlainButton Mode(string text, string name, HandleMode mode) => DevPanel.Act(text, () => SetMode(mode), name);

    void DrawMarks(SKCanvas c)
    {
        if (Props.ElementAtOrDefault(pointedAt) is { } pointed)
        {
            var foot = ToView(pointed.go.pos);
            Brush.Line(c, SKRect.Create(foot.X - 34, foot.Y - 22, 68, 44), 22, 4, Theme.Gold.Light);
        }
        if (Selected is { } prop)
            _transformHandle.Draw(c, prop.go, ToView);
    }

    Vector2 ToView(Vector3 point) => turntable.ToView(point, mainArea.Size);

    void PopulateLibrary()
    {
        const int Columns = 3;
        propsLibraryList.DestroyChildren();
        var entries = Biome.Props.SelectMany(prop =>
            Enumerable.Range(0, propsLibraryShowVariants.isOn ? prop.variants.Count : 1).Select(variant => Entry(prop, variant))
        );
        foreach (var row in entries.Chunk(Columns))
            propsLibraryList.Add(new Row { Gap = 8, Children = row });
    }

    SKImage Preview(MeshSO prop)
    {
        if (!previews.TryGetValue(prop, out var picture))
            previews[prop] = picture = LibraryEntry.Preview(Scene.Renderer, prop, PreviewSize);
        return picture;
    }

    LibraryEntry Entry(MeshSO prop, int variant) =>
        new(Preview(prop.variants[variant]))
        {
            Name = prop.variants[variant].name,
            Width = EntrySize,
            Height = EntrySize,
            Taken = () => Take(prop, variant),
            Dropped = Drop,
            Pointed = isOver => propsNameInLibrary.Text = isOver ? prop.name : "",
        };

    void ShowView()
    {
        zoomSlider.Value = turntable.zoom;
        compass.Turn = turntable.compass;
        isStale = true;
    }

    void ShowProps()
    {
        notice.Text = "";
        propsInTileList.DestroyChildren();
        for (int i = 0; i < Props.Count; i++)
            propsInTileList.Add(ListRow(i));
        isStale = true;
        if (_selectedPropsIndex >= Props.Count)
            Select(-1);
        else
            ShowSelection();
    }

    Row ListRow(int index)
    {
        var prop = Props[index];
        var toggle = new VHToggle { isOn = prop.isShown, callback = on => history.Change(Props.SetItem(index, prop with { isShown = on })) };
        var name = DevPanel.Act(prop.prop.name, () => Select(index), $"Placed{index}");
        name.Grow = 1;
        return new Row
        {
            Gap = 8,
            Children = [toggle.Layout(), name, new IconButton("cross") { Name = $"Remove{index}", Clicked = () => Remove(index) }],
        };
    }

    void ShowColours()
    {
        propsVariations.DestroyChildren();
        tried = null;
        var colours = Selected?.prop.variants ?? [];
        propsVariations.Active = colours.Count > 1;
        for (int i = 0; i < colours.Count && propsVariations.Active; i++)
        {
            int variant = i;
            propsVariations.Add(
                new LibraryEntry(Preview(colours[i]))
                {
                    Name = $"Colour{i}",
                    Width = ColourSize,
                    Height = ColourSize,
                    Taken = () => { },
                    Dropped = () => Dye(variant),
                    Pointed = isOver => (tried, isStale) = (isOver ? variant : null, true),
                }
            );
        }
    }

    void ShowSelection()
    {
        if (colourful != Selected?.prop)
        {
            colourful = Selected?.prop;
            ShowColours();
        }
        toolBar.Active = Selected != null;
        var place = Selected?.go ?? new(Vector3.Zero, 1, 0);
        Fill(positionTF, place.pos);
        Fill(rotationTF, Degrees(place.rot));
        Fill(scaleTF, place.scale);
        mainArea.ShowMarks();

        // What is being typed stays as it is.
        static void Fill(Field[] fields, Vector3 values)
        {
            for (int i = 0; i < fields.Length; i++)
                if (!fields[i].Focused)
                    fields[i].Text = values[i].ToString("0.###", CultureInfo.InvariantCulture);
        }
    }

    void Tell(string text) => notice.Text = text;

    /// <summary>The prop that the hand carries from the library.</summary>
    sealed class DragPreview : Panel
    {
        public SKImage? Image
        {
            get;
            set => Set(ref field, value);
        }

        public DragPreview() => (Width, Height, Anchor) = (PreviewSize, PreviewSize, Anchor.TopLeft);

        protected override void Draw(SKCanvas c, Vector2 size)
        {
            if (Image != null)
                c.DrawImage(Image, SKRect.Create(size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear));
        }
    }
}
