/*
 * Builds a shader program from the text files in the Shaders folder and sends it its uniforms.
 * Uniforms go to the program that is current, so Use must come before Own, Shared or Send. Both
 * sets of values, the material's and the shared ones, are compared with what was last sent and
 * skipped when unchanged; what differs passes through Send by name, which looks up the place and
 * picks the type.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Vardholm.Desktop;

/// <summary>A shader built with some of its variants. It remembers what it was told, so that only new values are sent.</summary>
sealed unsafe class ShaderProgram
{
    readonly uint id;
    readonly Pictures pictures;
    readonly Dictionary<string, int> places = [];
    /// <summary>
    /// Slot 0 holds the material's values last sent, slot 1 the shared ones, each with the version
    /// they had then.
    /// </summary>
    readonly (Values? From, int Version)[] known = new (Values?, int)[2];

    public ShaderProgram(string name, IEnumerable<string> variants, Pictures pictures)
    {
        this.pictures = pictures;
        // GLSL wants the version line first, and the defines must precede the common source for
        // its conditions to see them.
        var head = "#version 330\n" + string.Concat(variants.Select(v => $"#define {v}\n")) + Source("common");
        var own = name + ".fs";
        var vertex = Marshal.StringToCoTaskMemUTF8(head + Source("inputs") + Source(name + ".vs"));
        // A shader without a fragment file of its own takes opaque.fs.
        var fragment = Marshal.StringToCoTaskMemUTF8(head + Source(File.Exists(FileOf(own)) ? own : "opaque.fs"));
        id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        Marshal.FreeCoTaskMem(vertex);
        Marshal.FreeCoTaskMem(fragment);
        // When a build fails the library can answer with its default shader, so zero is not the
        // only sign of failure.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader \"{name}\" cannot be built on this machine");
    }

    /// <summary>The eye it was last told of.</summary>
    public uint EyeVersion { get; set; }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Values of the material in use. What an earlier one named and this one does not becomes 1.</summary>
    public void Own(Values values)
    {
        // A program keeps its uniforms between uses, so a value left by the earlier material would
        // otherwise tint or scale this one.
        if (values != known[0].From && known[0].From is { } old)
            foreach (var (name, value) in old)
                if (!values.Has(name))
                    Send(name, One(value));
        Send(values, ref known[0]);
    }

    public void Shared(Values values) => Send(values, ref known[1]);

    void Send(Values values, ref (Values?, int) last)
    {
        if (last == (values, values.Version))
            return;
        last = (values, values.Version);
        foreach (var (name, value) in values)
            Send(name, value);
    }

    public void Send(string name, object value)
    {
        // The place is negative when the built shader has no such uniform, so a material may name
        // values that this variant does not read.
        int at = Place(name);
        if (at < 0)
            return;
        switch (value)
        {
            case float v:
                Send(at, &v, ShaderUniformDataType.Float);
                break;
            case Vector2 v:
                Send(at, &v, ShaderUniformDataType.Vec2);
                break;
            case Vector3 v:
                Send(at, &v, ShaderUniformDataType.Vec3);
                break;
            case Vector4 v:
                Send(at, &v, ShaderUniformDataType.Vec4);
                break;
            case SKColor c:
                // Bytes become shares of one: 51 turns into 0.2.
                var color = new Vector4(c.Red, c.Green, c.Blue, c.Alpha) / 255;
                Send(at, &color, ShaderUniformDataType.Vec4);
                break;
            case SKImage image:
                // A sampler takes the number of a texture unit, not the id of the texture.
                int unit = pictures.Unit(image);
                Send(at, &unit, ShaderUniformDataType.Int);
                break;
            case Matrix4x4 m:
                Rlgl.SetUniformMatrix(at, Matrix4x4.Transpose(m)); // the library multiplies from the left
                break;
            default:
                throw new ArgumentException($"A shader takes no {value.GetType().Name} (\"{name}\")");
        }
    }

    static void Send(int at, void* value, ShaderUniformDataType type) => Rlgl.SetUniform(at, value, (int)type, 1);

    /// <summary>
    /// The neutral value of the same uniform type; a colour becomes opaque white. Pictures and
    /// matrices have none here and are sent again as they were.
    /// </summary>
    static object One(object value) =>
        value switch
        {
            float => 1f,
            Vector2 => Vector2.One,
            Vector3 => Vector3.One,
            Vector4 or SKColor => Vector4.One,
            _ => value,
        };

    int Place(string name)
    {
        // Negative answers are remembered too, so a missing name is asked for once.
        if (places.TryGetValue(name, out int at))
            return at;
        var text = Marshal.StringToCoTaskMemUTF8(name);
        at = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        return places[name] = at;
    }

    static string FileOf(string part) => Path.Combine(AppContext.BaseDirectory, "Shaders", part + ".glsl");

    static string Source(string part) => File.ReadAllText(FileOf(part));
}
