namespace Vardholm.Client;

/// <summary>What hangs on the notice board: a poster in the middle, small notices beside it. All texts by key.</summary>
public sealed class AdvertBoard
{
    public Poster[] posters = [];
    public Small[] notices = [];

    public static readonly AdvertBoard All = Json.Read<AdvertBoard>(Assets.Bytes("Adverts"));

    public sealed class Poster
    {
        public string icon = "",
            head = "",
            name = "",
            line = "",
            place = "";
    }

    public sealed class Small
    {
        public string icon = "",
            head = "",
            text = "";
    }
}
