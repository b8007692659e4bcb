using System.Numerics;

namespace Vardholm.Client;

/// <summary>Tells whose label a touch met.</summary>
public sealed class CityUIFiller : Component
{
    public Vector3 CityPos { get; set; }
}
