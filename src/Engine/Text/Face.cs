namespace Vardholm.Engine;

/// <summary>The type faces by their role.</summary>
public enum Face
{
    Title,
    Body,
    Strong,
}
