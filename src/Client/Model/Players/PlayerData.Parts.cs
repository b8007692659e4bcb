namespace Vardholm.Client;

/// <summary>The parts of avatar and banner.</summary>
public partial class PlayerData
{
    AvatarCustoScriptable[] _avatar = [];
    AvatarCustoScriptable[] _etendard = [];

    /// <summary>An empty list is ignored: a face is never taken away.</summary>
    public AvatarCustoScriptable[] avatar
    {
        get => _avatar;
        set
        {
            if (value.Length > 0)
                _avatar = value;
        }
    }

    /// <summary>Without parts, those that the id gives by chance, the same on every machine.</summary>
    public AvatarCustoScriptable[] etendard
    {
        get => _etendard.Length > 0 ? _etendard : _etendard = AvatarEtendardCreator.GetRandomEtendardCustoScriptable(_id);
        set => _etendard = value;
    }

    protected bool HasAvatar => _avatar.Length > 0;
    protected bool HasEtendard => _etendard.Length > 0;
    bool IsNeutral => username == Utils.Text("VH_NEUTRAL");

    /// <summary>Takes the mixed list of ids as the server sends it.</summary>
    public void SetParts(string[] ids)
    {
        a = ids;
        var parts = AvatarEtendardCreator.GetCustoScriptable(ids);
        etendard = [.. parts.Where(part => part.isEtendard)];
        avatar = [.. parts.Where(part => !part.isEtendard)];
    }

    public AvatarCustoScriptable[] GetAvatar()
    {
        if (_avatar.Length == 0)
            avatar = IsNeutral ? AvatarEtendardCreator.neutralAvatar : AvatarEtendardCreator.GetRandomAvatarCustoScriptable(username);
        return _avatar;
    }

    public AvatarCustoScriptable[] GetEtendard() => _etendard.Length == 0 && IsNeutral ? etendard = AvatarEtendardCreator.neutralEtendard : etendard;

    /// <summary>The banner as it is drawn. Its rim tells friend from foe; the own one has none.</summary>
    public Standard GetStandard() =>
        Standard.Of(
            GetEtendard(),
            this is MyPlayerData || GameManager.Data == null ? null
                : IsInMyClan ? Theme.Ally
                : Theme.Enemy
        );
}
