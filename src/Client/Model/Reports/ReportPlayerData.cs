/*
 * Holds one side of a battle in the form that screens use, and turns it into text and back. A side
 * comes from ReportPlayer.ToData, from the neutral or myPlayer snapshots, or from stored text. An
 * empty id marks the neutral side throughout: it is written as a blank, trimmed back to empty on
 * reading, and then given the neutral looks.
 */
namespace Vardholm.Client;

/// <summary>A side of a battle.</summary>
public sealed class ReportPlayerData
{
    /// <summary>Empty for the neutral side.</summary>
    public string _id = "";
    public int level;
    public double power;
    public AvatarCustoScriptable[] avatar = [];
    public AvatarCustoScriptable[] etendard = [];
    public string userName = "";
    public string clanName = "";
    public PlayerInventory _iv = new();

    /// <summary>
    /// The own player's id is empty until it is filled in, so without the length test the neutral
    /// side could pass for him.
    /// </summary>
    public bool IsMe => _id.Length > 0 && Utils.isMe(_id);

    /// <summary>A new record at each call.</summary>
    public static ReportPlayerData neutral
    {
        get
        {
            // Read once, since each access builds a new record. Its id, "neutral", is not taken
            // over: here the neutral side is known by an empty id.
            var nobody = PlayerData.neutral;
            return new()
            {
                userName = nobody.username,
                clanName = nobody.clanName,
                avatar = nobody.avatar,
                etendard = nobody.etendard,
                level = nobody.level,
            };
        }
    }

    /// <summary>The own player as of now.</summary>
    public static ReportPlayerData myPlayer
    {
        get
        {
            // Needs the own player to be loaded; without game data this throws.
            var me = GameManager.Data!.player;
            return new()
            {
                _id = me._id,
                userName = me.username,
                clanName = me.clanName,
                avatar = me.GetAvatar(),
                etendard = me.GetEtendard(),
                level = me.level,
                _iv = new() { pr = me.prestige },
            };
        }
    }

    /// <summary>The prestige is not kept.</summary>
    public string ToSerializeString() =>
        new ReportTextWriter()
            .Add(_id.Length > 0 ? _id : " ")
            .Add(level)
            .Add(power)
            .Add(userName)
            .Add(clanName)
            .List(avatar.Select(part => part._id))
            .List(etendard.Select(part => part._id))
            .Close(afterLastField: false);

    /// <param name="text">The inside of the braces.</param>
    public static ReportPlayerData FromSerializeString(string text)
    {
        // The reader moves on with each call and initialisers run from top to bottom, so the
        // fields below must keep the order in which ToSerializeString writes them.
        var fields = new ReportTextReader(text);
        var player = new ReportPlayerData
        {
            _id = fields.Text().Trim(),
            level = fields.Int(),
            power = fields.Double(),
            userName = fields.Text(),
            clanName = fields.Text(),
            avatar = [.. AvatarEtendardCreator.GetCustoScriptable(fields.List())],
            etendard = [.. AvatarEtendardCreator.GetCustoScriptable(fields.List())],
        };
        // Whatever part lists the text held, the neutral side takes the present neutral looks.
        if (player._id.Length == 0)
            (player.avatar, player.etendard) = (AvatarEtendardCreator.neutralAvatar, AvatarEtendardCreator.neutralEtendard);
        return player;
    }
}
