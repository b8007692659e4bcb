namespace Vardholm.Client;

/// <summary>One thing of a reward: its picture and how much of it. Resting on it tells its name and what else is known.</summary>
public sealed class AutoRewardPrefab : Stack
{
    /// <summary>A single thing needs no number.</summary>
    const double minimalValueToShow = 1;
    const string CitySkin = "cityskin";

    readonly RewardTile rewardIMG;
    readonly Hint popup = new();
    RTTScript? skinCity;

    public AutoRewardPrefab(float size = 116)
    {
        Add(rewardIMG = new("gift", size: size));
        Add(popup);
    }

    public IRarity Rarity => (IRarity)rewardIMG.Rarity;

    public AutoRewardPrefab Setup(string key, double amount)
    {
        if (RewardScriptableDataBase.GetRewardScriptableFromID(key) is not { } look)
        {
            Log.Error("can't find scriptable " + key);
            return this;
        }
        (rewardIMG.Icon, rewardIMG.Rarity) = (look.image, look.rarity ?? Goods.Worth(look.image));
        rewardIMG.Amount = key == CitySkin ? "" : Quantity(look, amount);
        (popup.Title, popup.Text) = (look.name, look.details);
        SetSkin(key == CitySkin ? (int)amount : null);
        return this;
    }

    /// <summary>How much of it, as short as it goes.</summary>
    public static string Quantity(RewardScriptable look, double amount) =>
        amount > minimalValueToShow || look.unit != "" ? NumberFormat.Format3digits(amount) + look.unit : "";

    void SetSkin(int? skin)
    {
        skinCity?.Destroy();
        skinCity = null;
        if (skin is not { } id || hub.citySkinDataBase.skins.ElementAtOrDefault(id) is not { } look)
            return;
        rewardIMG.Icon = "";
        Add(skinCity = new() { Margin = rewardIMG.Size * .08f });
        skinCity.SetImage(look.cities[^1]);
    }
}
