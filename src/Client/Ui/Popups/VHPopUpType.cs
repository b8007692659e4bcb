namespace Vardholm.Client;

/// <summary>What a dialog is about: it chooses the picture and the colour.</summary>
public enum VHPopUpType
{
    WARNING,
    ERROR,
    PLAYER,
    MONET,
}
