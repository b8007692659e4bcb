/*
 * Turns the server's short-named record into a ReportPlayerData by way of ToData, which sorts the
 * mixed parts into avatar and banner and fills whichever is missing.
 */
namespace Vardholm.Client;

/// <summary>A side of a battle as the server describes it.</summary>
public sealed class ReportPlayer
{
    public string _id = "";
    public int l;
    public double lB;

    /// <summary>The parts of avatar and banner, mixed.</summary>
    public string[] a = [];
    public string u = "";
    public string cLn = "";
    public PlayerInventory iv = new();

    public ReportPlayerData ToData()
    {
        var parts = AvatarEtendardCreator.GetCustoScriptable(a);
        var data = new ReportPlayerData
        {
            _id = _id,
            level = l,
            power = lB,
            userName = u,
            clanName = cLn,
            _iv = iv,
            avatar = [.. parts.Where(part => !part.isEtendard)],
            etendard = [.. parts.Where(part => part.isEtendard)],
        };
        // The draw is seeded with the id, not the name as in PlayerData.GetAvatar. It comes after
        // the sorting, because a side may have sent parts of one sort only.
        if (data.avatar.Length == 0)
            data.avatar = AvatarEtendardCreator.GetRandomAvatarCustoScriptable(_id);
        if (data.etendard.Length == 0)
            data.etendard = AvatarEtendardCreator.GetRandomEtendardCustoScriptable(_id);
        return data;
    }
}
