namespace Vardholm.Engine;

/// <summary>A widget that answers to the wheel, wherever on it the pointer is.</summary>
public interface IWheel
{
    /// <param name="notches">Above 0 when the hand turns it away from itself.</param>
    /// <returns>False leaves it to what lies around.</returns>
    bool Wheel(int notches);
}
