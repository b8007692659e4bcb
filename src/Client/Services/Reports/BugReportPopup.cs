using System.Net.Mail;

namespace Vardholm.Client;

/// <summary>The letter to those who can help. What is written stays until it is sent, also when the form was closed by mistake.</summary>
public sealed partial class BugReportPopup : Component
{
    /// <summary>Seconds for which the question about the topic shines when it was not answered.</summary>
    const float blink = 5;

    static readonly (string Key, string Icon, string Value)[] categories =
    [
        ("VH_BUGCATEGORY_ADVISORS", "commander", "advisors"),
        ("VH_BUGCATEGORY_BUGREPORT", "warning", "bug_reporting"),
        ("VH_BUGCATEGORY_CHEATING", "marauder", "cheating"),
        ("VH_BUGCATEGORY_FEEDBACK", "heal", "feedback_suggestions"),
        ("VH_BUGCATEGORY_KNOWLEDGE", "guide", "game_knowledge_questions"),
        ("VH_BUGCATEGORY_PURCHASES", "sapphire", "in-game_purchases"),
        ("VH_BUGCATEGORY_TROOPS", "soldier", "missing_troops"),
        ("VH_BUGCATEGORY_SUBS", "calendar", "subscriptions"),
        ("VH_BUGCATEGORY_TECHISSUES", "settings", "technical_issues"),
        ("VH_BUGCATEGORY_EVENT", "event", "in-game_event"),
        ("VH_BUGCATEGORY_OTHER", "help", "other"),
    ];

    int Topic => Array.FindIndex(topics, topic => topic.IsPicked);

    public void Open()
    {
        hub.vhTracking.Track(Tracker.All, "REPORT_BUG");
        Node.Active = true;
        window.Opens();
    }

    void Close() => Node.Active = false;

    void Pick(ChoiceCard? picked)
    {
        foreach (var topic in topics)
            topic.IsPicked = topic == picked;
        question.Style = Theme.Strong;
    }

    protected override void OnUpdate() => SendButton.Interactable = clientMail.Text.Trim() != "" && clientComment.Text.Trim() != "";

    void OnSendReport()
    {
        clientMail.Wrong = !MailAddress.TryCreate(clientMail.Text.Trim(), out _);
        if (clientMail.Wrong)
        {
            clientMail.Refuses();
            return;
        }
        if (Topic < 0)
        {
            question.Shakes();
            Mover.Of(Node).Play(blink, Ease.InOut, Glow);
            return;
        }
        hub.postOffice.Send(
            new()
            {
                replyTo = clientMail.Text.Trim(),
                subject = Utils.Text(categories[Topic].Key),
                text = Describe(),
            }
        );
        clientComment.Text = "";
        Pick(null);
        Close();
        hub.popup.Set(Utils.Text("VH_GAME_BUG_THK"), Utils.Text("VH_OK"), PromoDiscord, VHPopUpType.PLAYER, Utils.Text("VH_GAME_BUG_FBREPORT"));
    }

    /// <summary>Whoever has something to say may also like to talk to others. Told once.</summary>
    static void PromoDiscord()
    {
        if (hub.gameInfo.GameIsLoaded)
            hub.uiManager.popUpPromo.OpenOnce(PopUpType.Discord);
    }

    void Glow(float t) => question.Style = Theme.Strong.In(Topic < 0 ? Brush.Mix(Theme.Loss, Theme.Ink, t) : Theme.Ink);

    /// <summary>What a developer needs. The device's id opens the account, so it stays here.</summary>
    string Describe()
    {
        var (network, device) = (hub.NetworkSettings, Scene.Device);
        string[] facts =
        [
            $"Version: {network.versionNumber}",
            $"Device: {device.Model}, {device.System}",
            $"Server: {network.loc} {network.baseUrl}",
            $"Player: {GameManager.Data?.player.username} {hub.gameInfo.PlayfabId}",
            $"Category: {categories[Topic].Value}",
        ];
        return string.Join("\r\n", facts) + "\r\n\r\n\r\n" + clientComment.Text.Trim();
    }
}
