namespace Vardholm.Client;

/// <summary>The layers of a portrait from back to front. The even ones are the categories of the editor, but for the last.</summary>
public static class AvatarLayer
{
    public const int Background = 0,
        HairBack = 1,
        Armour = 2,
        Shape = 4,
        Skin = 6,
        Mouth = 8,
        Eyes = 10,
        Hair = 12,
        Beard = 14,
        ArmourFront = 16;
}
