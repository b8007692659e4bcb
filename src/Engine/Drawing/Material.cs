namespace Vardholm.Engine;

/// <summary>How triangles are painted: a shader by name, the variants to be built into it, its named values, and how it mixes with what is there.</summary>
public sealed class Material(string shader, params string[] variants)
{
    public string Shader => shader;

    /// <summary>Switches of the shader's source. A variant is a program of its own: nothing is decided for each pixel.</summary>
    public IReadOnlyList<string> Variants => variants;

    public Values Values { get; init; } = new();

    /// <summary>Mixed by its alpha with what lies behind.</summary>
    public bool Blended { get; init; }

    /// <summary>Seen from behind too.</summary>
    public bool TwoSided { get; init; }

    /// <summary>Hides what is drawn behind it later.</summary>
    public bool Hides { get; init; } = true;

    /// <summary>What the renderer keeps of this material. Only the renderer touches it.</summary>
    public object? Program { get; set; }
}
