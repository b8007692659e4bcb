using System.Collections.Immutable;
using System.Globalization;
using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Composes what stands on a tile: props are dragged from a biome's library onto the tile, moved, turned and scaled, and copied as text.
/// </summary>
public sealed partial class TileMakerManager : Component, IBack
{
    /// <summary>How near to a prop the hand must be.</summary>
    const float _mouseOverDistance = .5f;
    const float Radian = MathF.PI / 180;
    readonly IReadOnlyList<TM_PropsByBiomeSO> BiomeList = TM_PropsByBiomeSO.All();
    readonly History<ImmutableList<PropInTileListElement>> history;
    readonly TransformHandle _transformHandle = new();
    readonly TileTurntable turntable = new();
    int _selectedPropsIndex = -1,
        pointedAt = -1;
    (MeshSO Prop, int Variant)? dragged;

    /// <summary>While the hand moves a prop over the ground: from the prop's place to the hand.</summary>
    Vector3? grasp;
    object drag = new();
    Vector2? lookingFrom;
    bool isStale = true;

    /// <summary>The colour under the pointer, shown on the selected prop.</summary>
    int? tried;

    TM_PropsByBiomeSO Biome => BiomeList[selectBiome.Index];
    ImmutableList<PropInTileListElement> Props => history.Now;
    PropInTileListElement? Selected => Props.ElementAtOrDefault(_selectedPropsIndex);

    protected override void OnEnable()
    {
        isStale = true;
        PopulateLibrary();
    }

    protected override void OnUpdate()
    {
        var input = Scene.Input;
        if (dragged != null)
            dragPreview.Move = input.Pointer / dragPreview.Canvas!.Density - new Vector2(PreviewSize / 2);
        TurnView(input);
        Point(mainArea.Hovered && !input.Down ? Find(mainArea.Own(input.Pointer)) : -1);
        if (mainArea.Hovered && input.Wheel != 0)
        {
            turntable.Wheel(input.Wheel);
            ShowView();
        }
        if (dragPreview.Canvas!.Caret == null)
            ReadKeys(input);
        if (!isStale || mainArea.Size.X < 1)
            return;
        isStale = false;
        mainArea.Show(
            tried is { } colour && Selected is { } prop ? Props.SetItem(_selectedPropsIndex, prop.Dyed(colour)) : Props,
            Biome.biome,
            turntable.Eye
        );
    }

    void ReadKeys(Input input)
    {
        foreach (char letter in input.Typed)
            if (char.ToUpperInvariant(letter) is var key and ('G' or 'R' or 'S'))
                SetMode(
                    key switch
                    {
                        'G' => HandleMode.Move,
                        'R' => HandleMode.Rotate,
                        _ => HandleMode.Scale,
                    }
                );
        foreach (var key in input.Keys)
            (
                key switch
                {
                    Key.Save or Key.Copy => SaveToClipBoard,
                    Key.Load or Key.Paste => LoadFromClipBoard,
                    Key.New => NewTile,
                    Key.Undo => history.Undo,
                    Key.Redo => history.Redo,
                    Key.Delete => DeleteSelected,
                    _ => (Action?)null,
                }
            )?.Invoke();
    }

    /// <summary>The right button turns the tile.</summary>
    void TurnView(Input input)
    {
        const float DegreesAcross = 180;
        if (!input.RightDown || lookingFrom == null && !mainArea.Hovered)
        {
            lookingFrom = null;
            return;
        }
        var way = (input.Pointer - (lookingFrom ?? input.Pointer)) / Scene.Renderer.Size.Y * DegreesAcross;
        lookingFrom = input.Pointer;
        if (way == default)
            return;
        turntable.Look(way.X, way.Y);
        ShowView();
    }

    void Take(MeshSO prop, int variant)
    {
        dragged = (prop, variant);
        dragPreview.Image = Preview(prop.variants[variant]);
        dragPreview.Active = true;
    }

    /// <summary>Beside the tile nothing is added.</summary>
    void Drop()
    {
        dragPreview.Active = false;
        if (dragged is not var (prop, variant))
            return;
        dragged = null;
        var pointer = mainArea.Own(Scene.Input.Pointer);
        var at = turntable.Ground(pointer, mainArea.Size);
        if (!IsInside(pointer) || !IsOnTile(at))
            return;
        var place = new ObjData(at, 1, Random.Shared.NextSingle() * MathF.Tau);
        history.Change(Props.Add(new(prop, place with { scale = ModifColor.With(place.scale, variant) })));
        Select(Props.Count - 1);
    }

    bool IsInside(Vector2 at) => at is { X: >= 0, Y: >= 0 } && at.X <= mainArea.Size.X && at.Y <= mainArea.Size.Y;

    static bool IsOnTile(Vector3 at) => Hex.At(at) == default;

    void PressTile(Vector2 at)
    {
        (drag, grasp) = (new(), null);
        if (Selected is { } chosen && _transformHandle.Grab(at, chosen.go, ToView))
            return;
        Select(Find(at));
        if (Selected is { } prop)
            grasp = turntable.Ground(at, mainArea.Size) - prop.go.pos;
    }

    /// <summary>The prop whose foot is nearest to the hand; -1 when none is near.</summary>
    int Find(Vector2 at)
    {
        var ground = turntable.Ground(at, mainArea.Size);
        int nearest = -1;
        float distance = _mouseOverDistance;
        for (int i = 0; i < Props.Count; i++)
            if (Vector3.Distance(Props[i].go.pos with { Y = 0 }, ground) is var far && far < distance)
                (nearest, distance) = (i, far);
        return nearest;
    }

    void Point(int index)
    {
        if (pointedAt == index)
            return;
        pointedAt = index;
        mainArea.ShowMarks();
    }

    void DragOnTile(Vector2 at)
    {
        if (Selected is not { } prop)
            return;
        if (_transformHandle.Pull(at) is { } pulled)
            Place(pulled, drag);
        else if (grasp is { } from && turntable.Ground(at, mainArea.Size) is var ground && IsOnTile(ground))
            Place(prop.go with { pos = ground - from }, drag);
    }

    void LetGo()
    {
        grasp = null;
        _transformHandle.Release();
        mainArea.ShowMarks();
    }

    internal void Select(int index)
    {
        _selectedPropsIndex = index;
        if (index >= 0)
            _transformHandle.Show();
        else
            _transformHandle.Hide();
        ShowSelection();
    }

    void SetMode(HandleMode mode)
    {
        if (Selected == null)
            return;
        _transformHandle.Show(mode);
        ShowSelection();
    }

    void HideHandle()
    {
        _transformHandle.Hide();
        ShowSelection();
    }

    /// <summary>Of the selected prop.</summary>
    void Place(ObjData place, object step)
    {
        if (Selected is { } prop && prop.go != place)
            history.Change(Props.SetItem(_selectedPropsIndex, prop with { go = place }), step);
    }

    /// <summary>The selected prop takes another of its colours.</summary>
    void Dye(int variant)
    {
        if (Selected is { } prop)
            Place(prop.Dyed(variant).go, new());
    }

    void Remove(int index)
    {
        history.Change(Props.RemoveAt(index));
        Select(-1);
    }

    /// <summary>Without a selection the first one goes.</summary>
    void DeleteSelected()
    {
        if (Props.IsEmpty)
            return;
        int index = Math.Max(0, _selectedPropsIndex);
        Remove(index);
        _selectedPropsIndex = index - 1;
        ShowSelection();
    }

    /// <summary>A field that holds no number changes nothing; an empty one reads 0. Nothing can have no size at all.</summary>
    void ReadFields()
    {
        if (Selected is not { } prop || Read(positionTF) is not { } position || Read(rotationTF) is not { } turn || Read(scaleTF) is not { } size)
            return;
        if (size.X * size.Y * size.Z == 0)
            return;
        var rotation =
            turn == Degrees(prop.go.rot) ? prop.go.rot : Quaternion.CreateFromYawPitchRoll(turn.Y * Radian, turn.X * Radian, turn.Z * Radian);
        Place(new(position, size, rotation), (_selectedPropsIndex, "typed"));
    }

    static Vector3? Read(Field[] fields)
    {
        var read = new Vector3();
        for (int i = 0; i < fields.Length; i++)
            if (fields[i].Text == "")
                read[i] = 0;
            else if (float.TryParse(fields[i].Text.Replace(',', '.'), CultureInfo.InvariantCulture, out float number) && float.IsFinite(number))
                read[i] = number;
            else
                return null;
        return read;
    }

    /// <summary>About x, y and z, each from 0 to 360, as the fields show them.</summary>
    internal static Vector3 Degrees(Quaternion q)
    {
        var turns = new Vector3(
            MathF.Asin(Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1)),
            MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
            MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))
        );
        for (int i = 0; i < 3; i++)
            turns[i] = MathF.Round((turns[i] / Radian + 360) % 360, 3) % 360;
        return turns;
    }

    void RotateAll()
    {
        if (!int.TryParse(rotateAllPropsTF.Text, CultureInfo.InvariantCulture, out int angle))
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * Radian);
        history.Change([.. Props.Select(prop => prop with { go = TileTurntable.Turn(prop.go, turn) })]);
    }

    public void NewTile()
    {
        if (!Props.IsEmpty)
            history.Change([]);
        Select(-1);
    }

    public void SaveToClipBoard()
    {
        if (!Props.IsEmpty)
            Scene.Device.Clipboard = $"{Export()}";
    }

    TileExport Export()
    {
        var export = new TileExport();
        foreach (var prop in Props)
            export.Add(prop.prop.name, TileTurntable.OnMap(prop.go));
        return export;
    }

    /// <summary>Adds to what stands there. A prop that the biome does not have ends it.</summary>
    public void LoadFromClipBoard()
    {
        if (TileExport.Read(Scene.Device.Clipboard) is not { } tile)
        {
            Tell("The clipboard holds no tile. Copy one first.");
            return;
        }
        var all = Props;
        foreach (var (name, place) in tile.Placements())
            if (Biome.Props.FirstOrDefault(prop => prop.name == name) is { } prop)
                all = all.Add(new(prop, TileTurntable.FromMap(place)));
            else
            {
                Tell($"There is no \"{Markup.Plain(name)}\" in {Biome.biomeName}. Choose the tile's biome and paste again.");
                break;
            }
        if (all != Props)
            history.Change(all);
    }

    /// <summary>On the nearest free tile, lit and shaded like everything around.</summary>
    void ShowOnMap()
    {
        var models = new StillModels();
        foreach (var prop in Props.Where(prop => prop.isShown))
            models.Add(prop.prop.In(prop.go.scale).lodMesh[0], TileTurntable.OnMap(prop.go).mat, Vector3.One);
        var (standing, flat) = models.Finish();
        var focus = hub.camController.focus;
        var free = hub.mapRegionCreator.pveFreeTiles.OrderBy(tile => Vector3.DistanceSquared(Hex.World(tile), focus));
        MapExhibit.Show(free.FirstOrDefault(Hex.At(focus)), (standing, new("still")), (flat, FlatShapes.Paint(Vector4.One)));
        Close();
    }

    /// <summary>First the handle goes, then the tool.</summary>
    public void Back()
    {
        if (_transformHandle.isShown)
            HideHandle();
        else
            Close();
    }

    void Close() => Node.Active = false;
}
