/*
 * Lists, sells and equips city skins, with the offers read from SkinOffers.json. Buy takes
 * sapphires and grants the skin through game.Granter. Wear looks only at the skins in the player's
 * stock, so a skin has to be owned before it can be put on.
 */
namespace Vardholm.LocalServer;

/// <summary>City skins.</summary>
sealed class SkinCalls(Game game) : ICalls
{
    record SkinOffer(int Id, int Price, bool Highlighted = false);

    /// <summary>
    /// Sent alike with each offer; Buy and Wear do not read them.
    /// </summary>
    static readonly DateTime Start = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc),
        End = new(2099, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    readonly SkinOffer[] offers = DataFile.Read<SkinOffer[]>("SkinOffers.json");

    public void Declare(Routes routes)
    {
        routes.Get("/player/skin/getOffers", _ => Answer.Ok(new { skinsCityOffers = offers.Select(Record) }));
        routes.Post("/player/skin/buyCity", Buy);
        routes.Post("/player/skin/equipCity", Wear);
    }

    /// <summary>Every skin has an offer, the first one too: clients list no other, so it could not be put on again.</summary>
    static object Record(SkinOffer offer) =>
        new
        {
            id = offer.Id,
            price = offer.Price,
            highlighted = offer.Highlighted,
            startDate = Start,
            endDate = End,
        };

    Answer Buy(Call call)
    {
        int id = call.Read<IdBody>().Id;
        // The order matters: payment comes last, so an unknown skin or one already owned costs
        // nothing.
        if (
            Array.Find(offers, offer => offer.Id == id) is not { } offer
            || call.Me.Stock.Skins.Cities.Contains(id)
            || !game.Purse.PaySapphires(call.Me, offer.Price)
        )
            return Answer.Refused;
        return Answer.Ok(game.Granter.Grant(call.Me, new() { Skin = new([id]) }));
    }

    static Answer Wear(Call call)
    {
        int id = call.Read<IdBody>().Id;
        // Ownership decides here, not the offers, so an owned skin can be worn whatever the list
        // holds.
        if (!call.Me.Stock.Skins.Cities.Contains(id))
            return Answer.Refused;
        call.Me.CitySkin = id;
        return Answer.Done;
    }

    record IdBody(int Id);
}
