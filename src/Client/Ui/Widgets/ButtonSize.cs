/*
 * Numbers the rows of the size table in ActionButton, so the order matters.
 */
namespace Vardholm.Client;

public enum ButtonSize
{
    Small,
    Normal,
    Large,
}
