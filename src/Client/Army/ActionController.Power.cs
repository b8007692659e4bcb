/*
 * Keeps two public flags, false until set, beside two empty methods.
 */
namespace Vardholm.Client;

public sealed partial class ActionController
{
    public bool powerScoutForceOff,
        powerGroupForceOff;

    public void PowerScoutPopUp() { }

    public void PowerGroupPopUp() { }
}
