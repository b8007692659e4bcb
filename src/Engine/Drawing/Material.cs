namespace Vardholm.Engine;

/// <summary>A shader's name and its named values: numbers, vectors, colours, pictures.</summary>
public sealed class Material(string shader)
{
    public string Shader => shader;
    public Dictionary<string, object> Values { get; } = [];
}
