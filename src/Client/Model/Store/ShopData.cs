/*
 * Keeps the skin offers by id in memory, backed by a local file and a stored generation mark.
 * LoadShopData uses the file when the mark matches the server's and the file can be read;
 * otherwise it sends a request, and Take later replaces the offers, the file and the mark.
 * Look-ups use only the table in memory, so they fail until one of the two has filled it.
 */
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>The city skins on offer. They are asked for only when the server's settings announce a new generation of them.</summary>
public sealed class ShopData(DataFolder files, Preferences preferences, httpService http)
{
    const string File = "files/shopItems.json",
        Generation = "skinsOffersGeneration";

    /// <summary>By skin id. Those of the past and of the future too.</summary>
    public Dictionary<int, CitySkinShopData> skinData { get; private set; } = [];

    public void LoadShopData()
    {
        if (preferences.Text(Generation, "-1") != GameSettings.skinsOffersGeneration || !ReadFile())
            http.SendRequest(VHApi.GetSkinOffer(), Take, VHService.Base);
    }

    public bool TryGetCitySkinShopData(int skinID, out CitySkinShopData? offer)
    {
        // Both ends count: an offer is valid at the very instant of its start and of its end.
        if (skinData.TryGetValue(skinID, out offer) && offer.GetStartDate() <= Utils.dateNow && Utils.dateNow <= offer.GetEndDate())
            return true;
        offer = null;
        return false;
    }

    bool ReadFile()
    {
        if (files.Read(File) is not { } saved)
            return false;
        try
        {
            Show(Json.Read<ShopDataFile>(saved).citySkins);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    void Take(VHResponseInfo answer)
    {
        if (answer.vhCode.code != 200 || answer.Read<SkinOffers>() is not { skinsCityOffers: { } offers })
            return;
        Show(offers);
        files.Write(File, Json.WriteUtf8(new ShopDataFile { citySkins = offers }));
        // Comes last: if writing the file throws, the old mark stays and the next LoadShopData
        // asks again.
        preferences.Set(Generation, GameSettings.skinsOffersGeneration);
    }

    void Show(CitySkinShopData[] offers)
    {
        skinData = [];
        foreach (var offer in offers)
            skinData[offer.id] = offer;
    }

    sealed class SkinOffers
    {
        public CitySkinShopData[]? skinsCityOffers { get; set; }
    }

    sealed class ShopDataFile
    {
        public CitySkinShopData[] citySkins = [];
    }
}
