namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    /// <summary>Gives a new account a face and a banner, and tells the server.</summary>
    public void SetupDefaultAvatarEtendardIfNotDefined()
    {
        if (HasAvatar && HasEtendard)
            return;
        GetAvatar();
        GetEtendard();
        SaveCreatedCusto();
    }

    void SaveCreatedCusto()
    {
        string[] parts = [.. etendard.Concat(avatar).Select(part => part._id)];
        var body = BodyHelper.Object(("p", _id), ("t", parts));
        hub.httpService.SendRequest(VHApi.SetAvatar(body), answer => Log.Info(answer.dataAsText), VHService.Base);
    }
}
