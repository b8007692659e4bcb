namespace Vardholm.Client;

/// <summary>The parts of avatar and banner, and the materials that draw them.</summary>
public partial class PlayerData
{
    AvatarCustoScriptable[] _avatar = [];
    AvatarCustoScriptable[] _etendard = [];

    /// <summary>None until somebody wants to see the player.</summary>
    public Material? avatarMat { get; private set; }
    public Material? etendardMat { get; private set; }

    /// <summary>An empty list is ignored: a face is never taken away.</summary>
    public AvatarCustoScriptable[] avatar
    {
        get => _avatar;
        set
        {
            if (value.Length == 0)
                return;
            _avatar = value;
            if (avatarMat != null)
                UpdateAvatar();
        }
    }

    /// <summary>Without parts, those that the id gives by chance, the same on every machine.</summary>
    public AvatarCustoScriptable[] etendard
    {
        get => _etendard.Length > 0 ? _etendard : _etendard = AvatarEtendardCreator.GetRandomEtendardCustoScriptable(_id);
        set
        {
            _etendard = value;
            if (etendardMat != null)
                UpdateEtendard();
        }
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

    public Material GetAvatarMatUI()
    {
        if (avatarMat == null)
            UpdateAvatar();
        return avatarMat!;
    }

    public Material GetEtendardMatUI()
    {
        if (etendardMat == null)
            UpdateEtendard();
        return etendardMat!;
    }

    public void UpdateAvatar() => AvatarMaterials.MakeAvatar(avatarMat ??= AvatarMaterials.NewAvatar(), GetAvatar());

    /// <summary>The rim tells friend from foe; it follows a change of clan only at the next call.</summary>
    public void UpdateEtendard()
    {
        AvatarMaterials.MakeEtendard(etendardMat ??= AvatarMaterials.NewEtendard(), GetEtendard());
        etendardMat.Values["_OutlineSize"] = .1f;
        if (this is not MyPlayerData && GameManager.Data != null)
            etendardMat.Values["_OutlineColor"] = IsInMyClan ? Theme.Ally : Theme.Enemy;
    }
}
