namespace Vardholm.Client;

public partial class PlayerData
{
    public const string NeutralId = "neutral";

    /// <summary>The owner of what nobody owns: a new record at each call.</summary>
    public static PlayerData neutral =>
        new()
        {
            _id = NeutralId,
            username = Utils.Text("VH_NEUTRAL"),
            clanName = Utils.Text("VH_LONECAT"),
            level = 1,
            avatar = AvatarEtendardCreator.neutralAvatar,
            etendard = AvatarEtendardCreator.neutralEtendard,
        };

    public string GetClanName => IsInClan ? clanName : Utils.Text("VH_LONECAT");

    /// <summary>Levels open features in the bronze league only; in higher ones everybody has them.</summary>
    public bool CheckNewPlayerAndLevel(int leveltoCheck) => level >= leveltoCheck || GameManager.instance?.seasonController.IsBronze == false;
}
