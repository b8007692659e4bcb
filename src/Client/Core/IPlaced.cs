using System.Numerics;

namespace Vardholm.Client;

/// <summary>Something with a place in the world.</summary>
public interface IPlaced
{
    Vector3 Position { get; set; }
}
