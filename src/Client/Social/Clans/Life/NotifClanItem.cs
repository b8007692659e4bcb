/*
 * Draws one clan event as a row: a seal with an icon, then a card with the player's face, the
 * text, the outcome and the date. The type of the message steers it: Look picks icon, colour and
 * text key, and Outcome gives a temple's bonus, the new leader's title or an empty label. The
 * constructor stores the message first, because the helpers read it from the field.
 */
namespace Vardholm.Client;

/// <summary>One event of the clan.</summary>
public sealed class NotifClanItem : Stack
{
    readonly MessageData message;

    public NotifClanItem(MessageData message)
    {
        this.message = message;
        Height = IsTemple ? 120 : 108;
        var (icon, face, text) = Look();
        var seal = new Seal(icon, IsTemple ? 112 : 92) { Face = face, Width = 128 };
        Add(new Row { Gap = 22, Children = [seal, new Card { Grow = 1, Children = [Facts(text)] }] });
    }

    bool IsTemple => message.type is MessageModel.TempleWon or MessageModel.TempleLost;
    bool IsWon => message.type == MessageModel.TempleWon;
    int Skill => TileTypes.TempleSkill(message.cityType);

    (string Icon, Ramp Face, string Key) Look() =>
        message.type switch
        {
            MessageModel.Kicked => ("boots", Theme.Red, "VH_CLANCHAT_KICKED"),
            MessageModel.NewLeader => ("prestige", Theme.Rarity[2], "VH_NOTIFCLAN_PROMOTED"),
            MessageModel.Joined => ("gain", Theme.Green, "VH_CLAN_JOINED"),
            MessageModel.Left => ("door", Theme.Walnut, "VH_CLAN_LEFT"),
            MessageModel.TempleWon => (ClanWords.TempleIcon(Skill), Theme.Green, "VH_TEMPLE_WIN"),
            _ => (ClanWords.TempleIcon(Skill), Theme.Red, "VH_NOTIFCLAN_LOSE"),
        };

    Row Facts(string key)
    {
        // Markup.Plain is applied to the name alone, before the bold tags are put round it;
        // applied to the whole text it would take in those tags too.
        var row = new Row
        {
            Margin = 12,
            Gap = 20,
            Children =
            [
                ClanWords.Face(message.playerId, 84),
                ClanWords.Fact(Utils.texts.Format(key, $"<b>{Markup.Plain(message.username)}</b>"), Theme.Body.At(32), 0, 2),
                Outcome(),
                ClanWords.Fact(string.Create(Utils.texts.Culture, $"{message.date:d}   {message.date:t}"), Theme.Small, 1, 1),
            ],
        };
        // Added after the four fixed cells, so they keep their places whether or not there is a
        // button.
        if (IsTemple && message.IsOfThisLand && hub.seasonController.templeActive)
            row.Add(ClanWords.Show(message.loc));
        return row;
    }

    Label Outcome()
    {
        // Events without an outcome still return a label, with empty text, so the date stays the
        // fourth cell in each row.
        if (!IsTemple)
            return ClanWords.Fact(
                message.type == MessageModel.NewLeader ? Utils.Text("VH_MEMBERTOLEADER") : "",
                Theme.Strong.In(Theme.Rarity[2].Mid),
                .5f,
                1
            );
        // The temple's bonus plus that of the templars as it stands when the row is built, not
        // when the event happened. With 3 and 2 the figure is 5, with a plus for a temple won and
        // a minus for one lost.
        float bonus = SkillDatabase.TempleBonus(Skill) + hub.skillsManager.GetTemplarBonusByID(Skill);
        return ClanWords.Fact(
            NumberFormat.Percent($"{(IsWon ? '+' : '-')}{SkillDatabase.Number(bonus)}"),
            Theme.Figure.At(46).In(IsWon ? Theme.Gain : Theme.Loss),
            .5f,
            1
        );
    }
}
