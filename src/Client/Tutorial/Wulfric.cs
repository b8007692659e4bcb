namespace Vardholm.Client;

/// <summary>The one-eyed steward who leads newcomers through their first minutes. His mouth is his mood.</summary>
static class Wulfric
{
    static readonly string[] parts = ["arm-fur", "head-human", "skin-fair", "mouth-smile-human", "eyes-patch", "hair-sides-grey", "beard-goatee"];

    public static Person Smiling => With("smile");

    public static Person With(string mouth) => Person.Of([.. parts.Select(part => part.Replace("smile", mouth))]);
}
