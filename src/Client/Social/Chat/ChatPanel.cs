using System.Text;
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>The chat: the hall of all players, the clan's own, and those whom the player does not want to hear.</summary>
public sealed partial class ChatPanel : Component
{
    /// <summary>The map beside it stays lit enough to be read.</summary>
    const float darkness = .45f;

    static GameData store => hub.gameData;

    public static bool CanTranslate => GameSettings.canTranslate && hub.NetworkSettings.translationUrl != "";

    /// <summary>Once, when the client starts.</summary>
    public void Init()
    {
        hub.socket.OnReceiveGlobalMessage = store.globalChat.Hear;
        store.globalChat.OnMessages += globalChatDisplay.ProcessData;
        hub.clanController.OnMessages += OnReceiveClanMessage;
        panelSelector.onSelectPanel += OnSelectPanel;
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.ClanDataModified, _ => Setup(), WhileShown);
        hub.ExitClickPanel.Darken(darkness);
        Setup();
        OnSelectPanel(panelSelector.currentPanel);
    }

    /// <summary>There is a tab for the clan, and one for the muted, only while there are any.</summary>
    void Setup()
    {
        bool hasMuted = store.mutedPlayers.Count > 0;
        panelSelector.SetOngletBtnActive(Clan, store.player.IsInClan);
        panelSelector.SetOngletBtnActive(BlockList, hasMuted);
        if (panelSelector.currentPanel == BlockList && !hasMuted)
            panelSelector.SelectPanel(panelSelector.lastPanel);
        if (panelSelector.currentPanel == Clan && !store.player.IsInClan)
            panelSelector.SelectPanel(Global);
    }

    void OnSelectPanel(string panel)
    {
        if (panel == Clan && Node.Shown && GameManager.Data != null)
            hub.clanController.ClearOpenMessageClanNotif();
    }

    public void Refresh()
    {
        globalChatDisplay.Reload();
        clanChatDisplay.Reload();
        if (Node.Shown)
            Setup();
    }

    public void PostMessage(string text, ChatType type) => hub.socket.PostChatMessage(text, type);

    public void Mute(string playerId, string name)
    {
        store.AddMutedPlayers(playerId, name);
        RefreshMuted();
    }

    public void Unmute(string playerId)
    {
        store.DeleteMutedPlayers(playerId);
        RefreshMuted();
    }

    void RefreshMuted()
    {
        hub.uiManager.chatThumbnail.UpdateMuted();
        Refresh();
    }

    /// <param name="fresh">None: all is different.</param>
    void OnReceiveClanMessage(List<MessageData> fresh)
    {
        if (fresh.Count == 0)
            clanChatDisplay.Clear();
        clanChatDisplay.ProcessData(fresh.Count == 0 ? hub.clanController.Messages : fresh);
        if (panelSelector.currentPanel == Clan)
            OnSelectPanel(Clan);
    }

    /// <summary>Sentence by sentence into the player's language; empty when that is not to be had.</summary>
    public static async Task<string> TranslateText(string text)
    {
        var language = Utils.LanguageToTradCode(Utils.texts.Language);
        var pieces = await Task.WhenAll(GetSplitedText(text).Select(piece => hub.httpService.AskTranslation(piece, language)));
        return string.Concat(pieces.Select(answer => answer is { Status: 200 } ? FirstText(answer.Text) : ""));
    }

    /// <summary>Each piece ends with its full stop, question mark or exclamation mark.</summary>
    public static List<string> GetSplitedText(string text)
    {
        var pieces = new List<string>();
        int start = 0;
        for (int i = 1; i < text.Length; i++)
            if (i > start && text[i] is '.' or '!' or '?')
            {
                pieces.Add(text[start..(i + 1)]);
                start = i + 1;
            }
        if (start < text.Length)
            pieces.Add(text[start..]);
        return pieces;
    }

    /// <summary>The translation is the first text in the answer's lists.</summary>
    static string FirstText(string answer)
    {
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(answer));
        try
        {
            while (json.Read())
                if (json.TokenType == JsonTokenType.String)
                    return json.GetString()!;
        }
        catch (JsonException e)
        {
            Log.Warning("Translation: " + e.Message);
        }
        return "";
    }
}
