namespace Vardholm.Client;

/// <summary>Each kind of ground has a shader of its own, so that no pixel pays for what it is not.</summary>
enum GroundKind
{
    Water,
    Land,
    Mixed, // shores and mountains
}
