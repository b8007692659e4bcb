/*
 * Builds a clan chat entry by handing the base class the speaker's face and a content chosen by
 * the message's type. Shared places get the card made by Place, other types the text label that
 * ChatItem measures. Place is static because it runs as an argument to the base constructor,
 * before the instance can be used.
 */
namespace Vardholm.Client;

/// <summary>A line for the clan, or a place that somebody shows to it.</summary>
public sealed class ClanChatItem(MessageData message, ChatDisplay chat)
    : ChatItem(
        message,
        chat,
        Face(message, ClanWords.Face(message.playerId, FaceSize)),
        message.type == MessageModel.SharedCity ? Place(message) : Text(message)
    )
{
    /// <summary>
    /// ChatItem.HeightOf relies on this before a row exists: 40 for the head and 196 here give 236.
    /// </summary>
    public const float PlaceHeight = 196;

    static Row Place(MessageData message)
    {
        bool isMe = Utils.isMe(message.playerId);
        var picture = new RTTScript { Margin = 6 };
        // Temples have a picture of their own; for other places type and level choose the mesh.
        if (TileTypes.IsTemple(message.cityType))
            picture.SetImageForTemple();
        else
            picture.SetImage(
                hub.citySkinDataBase.GetMeshSOFromSkinAndLevel(0, new() { cityType = message.cityType, level = message.level }, false),
                Relation.Neutral
            );
        // The height of 168 and the margin of 14 above and below add up to PlaceHeight, so they
        // must change together. The button is hidden for places shared before the season began, as
        // their loc belongs to another land.
        return new()
        {
            Height = PlaceHeight - 28,
            Margin = 14,
            Gap = 22,
            Children =
            [
                new Place("") { Width = 250, Children = [picture, new LevelShield(message.level, 66) { Anchor = Anchor.TopLeft }] },
                new Column
                {
                    Gap = 6,
                    Align = .5f,
                    Children =
                    [
                        new Label { Key = "VH_CHAT_LOOKHERE", Style = isMe ? Theme.Light.In(Theme.CreamSoft) : Theme.Small },
                        new Label { Text = Markup.Plain(message.text), Style = isMe ? Theme.HeadingLight : Theme.Heading },
                        new PlainButton
                        {
                            Name = "ShowPlace",
                            Key = "VH_CHAT_SHOWME",
                            Icon = "focus",
                            Active = message.IsOfThisLand,
                            Size = ButtonSize.Small,
                            Anchor = Anchor.Left,
                            Clicked = () => Ways.GoTo(message.loc),
                        },
                    ],
                },
                new Stack { Width = 10 },
            ],
        };
    }
}
