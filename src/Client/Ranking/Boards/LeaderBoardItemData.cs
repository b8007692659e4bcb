namespace Vardholm.Client;

/// <summary>One line of a board: a player or a clan.</summary>
public sealed class LeaderBoardItemData
{
    public string? _id;

    /// <summary>The name.</summary>
    public string? u;

    /// <summary>Place from 0; -1 for a line that the server did not send.</summary>
    public int r;

    /// <summary>The value that is ranked.</summary>
    public double lB;

    /// <summary>Parts of the banner.</summary>
    public string[]? e;

    /// <summary>Parts of the avatar. Banner parts may be among them.</summary>
    public string[]? a;

    /// <summary>Main city.</summary>
    public Loc? m;

    /// <summary>Prestige.</summary>
    public int pr;

    public List<AvatarCustoScriptable> GetEtendardCustoScriptable() => Parts(e, true);

    public List<AvatarCustoScriptable> GetAvatarCustoScriptable() => Parts(a, false);

    /// <summary>The own line, as the store knows the player.</summary>
    public static LeaderBoardItemData Mine(int rank, double value)
    {
        string[] banner = [.. me.etendard.Select(part => part._id)];
        return new()
        {
            _id = me._id,
            u = me.username,
            r = rank,
            lB = value,
            e = banner,
            a = [.. banner, .. me.avatar.Select(part => part._id)],
            m = me.mainCityLoc,
            pr = me.prestige,
        };
    }

    static List<AvatarCustoScriptable> Parts(string[]? ids, bool banner) =>
        AvatarEtendardCreator.GetCustoScriptable(ids ?? []).FindAll(part => part.isEtendard == banner);
}
