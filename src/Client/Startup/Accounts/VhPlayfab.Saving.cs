using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Values kept with the account. What an outage holds back is sent when the line works again, if need be by the next run.</summary>
public sealed partial class VhPlayfab
{
    const string Resend = "UserData";

    /// <summary>Seconds between two attempts.</summary>
    const double Pause = 10;

    static string UnsavedKey => "UnsavedUserData." + hub.gameInfo.PlayfabId;

    /// <summary>What the account does not have yet.</summary>
    static Dictionary<string, string?> Unsaved
    {
        get => Json.Read<Dictionary<string, string?>>(hub.preferences.Text(UnsavedKey, "{}"));
        set
        {
            if (value.Count > 0)
                hub.preferences.Set(UnsavedKey, Json.Write(value));
            else
                hub.preferences.Delete(UnsavedKey);
        }
    }

    /// <summary>Null deletes a key.</summary>
    /// <param name="saved">Told whether the first attempt has succeeded.</param>
    public async void SetUserData(Dictionary<string, string?> keysValues, Action<bool>? saved = null)
    {
        Unsaved = Newest(keysValues, Unsaved);
        var answer = await backend.Call("UpdateUserData", new() { ["Data"] = JsonNode.Parse(Json.Write(keysValues)) });
        saved?.Invoke(!answer.Failed);
        if (answer == AccountAnswer.Unreachable)
            VHScheduler.GetInstance()?.Replan(Resend, SendUnsaved, Utils.dateNow.AddSeconds(Pause));
        else
            Unsaved = Unsaved.Except(keysValues).ToDictionary(); // what has changed meanwhile is on its own way
    }

    void SendUnsaved()
    {
        if (Unsaved is { Count: > 0 } left)
            SetUserData(left);
    }

    static Dictionary<string, string?> Newest(Dictionary<string, string?> newer, Dictionary<string, string?> older) =>
        newer.Concat(older).DistinctBy(entry => entry.Key).ToDictionary();
}
