using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Camera = Vardholm.Engine.Camera;
using Material = Vardholm.Engine.Material;
using Mesh = Vardholm.Engine.Mesh;

namespace Vardholm.Desktop;

/// <summary>
/// The renderer of the window. A frame begins with the world, drawn as one pass: straight into the window, or aside when its edges
/// are to be softened. The first panel, or the end of the frame, closes that pass.
/// </summary>
sealed unsafe class Renderer : IRenderer
{
    enum Pass
    {
        None,
        World, // meshes are drawn
        Kept, // the last picture of the world stands in for them
        Panels,
        Aside, // meshes of a picture
    }

    sealed record Programs(ShaderProgram Plain, ShaderProgram Placed);

    static readonly SKColor behind = new(24, 32, 48);
    readonly Mesh wholeScreen = Mesh.Of<LitVertex>([new(new(-1, -1, 0), default), new(new(3, -1, 0), default), new(new(-1, 3, 0), default)]);
    readonly Pictures pictures = new();
    readonly PanelPages pages = new();
    readonly Dictionary<string, ShaderProgram> programs = [];
    readonly ShaderProgram smooth;

    /// <summary>The pixels of panels have blue first.</summary>
    readonly Shader panels = Raylib.LoadShaderFromMemory(
        null,
        """
        #version 330
        in vec2 fragTexCoord;
        in vec4 fragColor;
        out vec4 pixel;
        uniform sampler2D texture0;
        void main() { pixel = texture(texture0, fragTexCoord).bgra * fragColor; }
        """
    );
    Target? unsmoothed; // the world before its edges are softened
    Target? kept; // the last picture of a still world
    Camera? keptCamera;
    Pass pass;
    Vector2 room; // the size of what is drawn into
    Matrix4x4 eye;
    uint eyeVersion;

    public Renderer()
    {
        smooth = Build("smooth", []);
        // Alpha is added up as for colours already multiplied by it: so a picture drawn aside can lie on anything.
        Rlgl.SetBlendFactorsSeparate(Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
    }

    public Vector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    /// <summary>On a Mac with a fine screen the window has more of them than its size says.</summary>
    public static Vector2 WindowPixels => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    public Camera Camera
    {
        get;
        set
        {
            field = value;
            if (pass is Pass.World or Pass.Aside)
                Look();
        }
    } = new(Vector3.Zero, Vector3.UnitZ, 1);
    public Values Shared { get; } = new();
    public bool SoftEdges { get; set; } = true;

    /// <summary>No time for soft edges, whatever the setting says.</summary>
    public bool Hurried { get; set; }
    bool Softens => SoftEdges && !Hurried;

    public bool Still
    {
        get;
        set
        {
            field = value;
            if (!value)
                keptCamera = null;
        }
    }

    /// <summary>The frame showed a world that was drawn anew.</summary>
    public bool DrewWorld { get; private set; }

    /// <summary>How many panels were painted anew since the start.</summary>
    public int Painted { get; private set; }

    public void Begin()
    {
        Raylib.BeginDrawing();
        Clear(behind);
        DrewWorld = false;
        pass = Pass.None;
    }

    /// <summary>Ends the frame and shows it.</summary>
    public void End()
    {
        Close();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Ends the frame and gives it as a picture in place of showing it.</summary>
    public SKImage Finish()
    {
        Close();
        var info = new SKImageInfo((int)WindowPixels.X, (int)WindowPixels.Y, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var pixels = (nint)Rlgl.ReadScreenPixels(info.Width, info.Height);
        var picture = SKImage.FromPixelCopy(info, pixels);
        Raylib.MemFree((void*)pixels);
        return picture;
    }

    void Close()
    {
        CloseWorld();
        Rlgl.DrawRenderBatchActive();
        Raylib.EndShaderMode();
        pass = Pass.None;
    }

    public void Draw(Mesh mesh, Material material, int from = 0, int count = int.MaxValue)
    {
        count = Math.Min(count, mesh.Corners - from);
        if (count > 0 && Ready(material, false))
            MeshCopy.Of(mesh).Draw(from, count);
    }

    public void Draw(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> places)
    {
        if (places.Length > 0 && mesh.Corners > 0 && Ready(material, true))
            MeshCopy.Of(mesh).Draw(places);
    }

    public void Draw(Surface panel, Matrix3x2 place, float opacity)
    {
        if (pass != Pass.Panels)
            OpenPanels();
        var copy = (PanelCopy)(panel.Copy ??= new PanelCopy(pages));
        if (copy.Follow(panel))
            Painted++;
        copy.Room!.Draw(place, opacity);
    }

    public SKImage Picture(int width, int height, Camera camera, Action draw)
    {
        Rlgl.DrawRenderBatchActive();
        var (passBefore, cameraBefore) = (pass, Camera);
        var target = new Target(new(width, height));
        try
        {
            target.Use();
            Clear(SKColor.Empty); // not white: colours are multiplied by their alpha
            room = target.Size;
            pass = Pass.Aside;
            Camera = camera;
            draw();
            return target.Read();
        }
        finally
        {
            target.Dispose();
            Flat();
            pass = passBefore;
            room = Size;
            if (pass == Pass.World && Softens)
                unsmoothed!.Use();
            else if (pass == Pass.Panels)
                Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            Camera = cameraBefore;
        }
    }

    /// <summary>Makes a material the current one. False when the mesh need not be drawn at all.</summary>
    bool Ready(Material material, bool placed)
    {
        if (pass == Pass.None)
            OpenWorld();
        if (pass is not (Pass.World or Pass.Aside))
            return false;
        var both = (Programs)(
            material.Program ??= new Programs(Build(material.Shader, material.Variants), Build(material.Shader, [.. material.Variants, "PLACED"]))
        );
        var program = placed ? both.Placed : both.Plain;
        program.Use();
        if (program.EyeVersion != eyeVersion)
        {
            program.EyeVersion = eyeVersion;
            program.Send("camera", eye);
            program.Send("air", pass == Pass.Aside ? 0f : 1f);
        }
        program.Shared(Shared);
        program.Own(material.Values);
        if (material.Blended)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();
        if (material.TwoSided)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
        if (material.Hides)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        return true;
    }

    ShaderProgram Build(string shader, IReadOnlyList<string> variants)
    {
        var key = string.Join(' ', variants.Order().Prepend(shader));
        return programs.TryGetValue(key, out var known) ? known : programs[key] = new(shader, variants, pictures);
    }

    void OpenWorld()
    {
        if (Still && keptCamera == Camera && kept!.Size == Size)
        {
            pass = Pass.Kept;
            return;
        }
        pass = Pass.World;
        DrewWorld = true;
        if (Softens)
        {
            Fit(ref unsmoothed);
            unsmoothed!.Use();
            Clear(behind);
        }
        room = Size;
        Look();
    }

    void CloseWorld()
    {
        if (pass == Pass.Kept)
            kept!.ShowInWindow();
        if (pass != Pass.World)
            return;
        Flat();
        if (Softens)
        {
            Rlgl.DisableColorBlend();
            smooth.Use();
            smooth.Send("size", Vector2.One / Size);
            Rlgl.EnableTexture(unsmoothed!.Texture);
            MeshCopy.Of(wholeScreen).Draw(0, 3);
            Rlgl.DisableTexture();
            Flat();
        }
        if (!Still)
            return;
        Fit(ref kept);
        kept!.CopyWindow();
        keptCamera = Camera;
    }

    void OpenPanels()
    {
        CloseWorld();
        pass = Pass.Panels;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Raylib.BeginShaderMode(panels);
    }

    void Fit(ref Target? target)
    {
        if (target?.Size == Size)
            return;
        target?.Dispose();
        target = new(Size);
    }

    static void Clear(SKColor color)
    {
        Rlgl.ClearColor(color.Red, color.Green, color.Blue, color.Alpha);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>The eye of the following meshes, and the states of a world.</summary>
    void Look()
    {
        eye = Camera.View * Camera.Projection(room.X / room.Y);
        eyeVersion++;
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0); // the world is left-handed: its fronts run the other way round
    }

    /// <summary>The window, with all states as the library's own drawing expects them.</summary>
    void Flat()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)WindowPixels.X, (int)WindowPixels.Y);
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(1);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }
}
