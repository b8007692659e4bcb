using System.Security.Cryptography;
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>
/// Purchases of the store. No money moves here: the test store's receipts are signed by this server, and only those count, each for the
/// player, the product and the transaction that it names. The store repeats a purchase until the answer lets the client confirm it, and it
/// brings what was on offer when it was paid for, however late that is.
/// </summary>
sealed class StoreCalls(Game game, Tokens tokens) : ICalls
{
    public const string TestStore = "TestStore";

    const int Granted = 201;
    const int LongestId = 200;

    const string FirstDayPack = "onetimebundle";

    static readonly string[] SapphirePacks = ["firstpack", "secondpack", "thirdpack", "fourthpack", "fifthpack", "sixthpack"];

    public void Declare(Routes routes)
    {
        routes.Book("/teststore/sell", Sell); // the choices for an own pack have to outlive a crash, too
        routes.Book("/iap/buy", Buy);
    }

    Answer Sell(Call call)
    {
        var sale = call.Read<SaleBody>();
        if (sale.Transaction.Length is 0 or > LongestId || sale.Product.Length > LongestId)
            return Answer.Refused;
        var product = Suffix(sale.Product);
        if (!IsOnOffer(call.Me, product, game.Now) || sale.Shown is { } shown && shown != Holds(product, game.Now))
            return new(Codes.OfferOver);
        return Answer.Ok(new { signature = tokens.Issue(Tokens.Receipt, Sold(call.Me, sale.Product, sale.Transaction)) });
    }

    /// <summary>Some packs come once, or only so often, or up to a day.</summary>
    bool IsOnOffer(Player player, string product, DateTime date)
    {
        var purchases = player.Purchases;
        if (Array.Find(game.Settings.CustomPacks, pack => pack.Name == product) is { } own)
            return own.StartDate <= date && date <= own.EndDate && (own.MaxQty == 0 || purchases.Packs.GetValueOrDefault(product) < own.MaxQty);
        // By now, not by that date: what was paid for too early comes once it is its turn.
        return !purchases.Bundles.TryGetValue(product, out var last)
            || product != FirstDayPack && game.Now >= last.AddHours(game.Settings.HourToRestartProgressiveBundle);
    }

    /// <summary>What stands for the goods of a product whose goods change. Clients name it as they have shown it.</summary>
    string? Holds(string product, DateTime date) =>
        Array.IndexOf(SapphirePacks, product) is >= 0 and var pack ? $"{game.Settings.SapphiresPacks[pack].At(date)}"
        : EventPack(product, date) != null ? Event(date).Name
        : null;

    static string Sold(Player player, string product, string transaction) =>
        Convert.ToHexString(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes<string[]>([player.Id, Suffix(product), transaction])));

    /// <summary>Each platform has its own ids for the same product; they end alike.</summary>
    static string Suffix(string product) => product[(product.LastIndexOf('.') + 1)..];

    Answer Buy(Call call)
    {
        var order = call.Read<OrderBody>();
        if (order.IdTransaction.Length is 0 or > LongestId || Paid(call.Me, order) is not { } paid)
            return Answer.Refused;
        var product = Suffix(order.IdProduct);
        int pack = Array.IndexOf(SapphirePacks, product);
        if (call.Me.Purchases.Transactions.Contains(order.IdTransaction))
            return new(pack >= 0 ? Codes.SapphiresAlreadyGranted : Codes.AlreadyGranted);
        var reward =
            pack >= 0 ? Sapphires(call.Me, pack, paid)
            : IsOnOffer(call.Me, product, paid) ? Find(call.Me, product, order.Data, paid)
            : null;
        if (reward == null)
            return Answer.Refused;
        call.Me.Purchases.Transactions.Add(order.IdTransaction);
        call.Me.Purchases.Any = true;
        return new(Granted, game.Granter.Grant(call.Me, reward));
    }

    /// <summary>When it was. None for a receipt that is not ours, or for something else.</summary>
    DateTime? Paid(Player player, OrderBody order) =>
        Member(order.Receipt, "Store") == TestStore
        && Member(order.Receipt, "Payload") is { } signature
        && tokens.Read(Tokens.Receipt, signature) == Sold(player, order.IdProduct, order.IdTransaction)
            ? Tokens.Issued(signature)
            : null;

    static string? Member(JsonElement receipt, string name) =>
        receipt.ValueKind == JsonValueKind.Object && receipt.TryGetProperty(name, out var text) && text.ValueKind == JsonValueKind.String
            ? text.Deserialize<string>()
            : null;

    /// <summary>The first purchase counts double, as its tile says.</summary>
    RewardData Sapphires(Player player, int index, DateTime paid)
    {
        int sapphires = game.Settings.SapphiresPacks[index].At(paid);
        if (!player.Purchases.Sapphires)
            sapphires *= 2;
        player.Purchases.Sapphires = true;
        return new() { Saphirs = sapphires };
    }

    RewardData? Find(Player player, string product, int[]? choices, DateTime paid) =>
        product switch
        {
            FirstDayPack => Dated(player, product, game.Settings.OneTimeBundleGains),
            "cpclassic" => Pack(player, product, choices),
            _ => game.Subscriptions.Begin(player, product) ?? Bundle(player, product) ?? EventPack(product, paid),
        };

    RewardData? Bundle(Player player, string product)
    {
        if (Array.Find(game.Settings.Bundles, bundle => bundle.Type == product) is not { } bundle)
            return null;
        player.Purchases.BundleIndex = bundle.Index;
        return Dated(player, product, bundle.Gain);
    }

    /// <summary>The next offers are timed from this purchase.</summary>
    RewardData Dated(Player player, string product, RewardData reward)
    {
        player.Purchases.BundleDate = player.Purchases.Bundles[product] = game.Now;
        return reward;
    }

    LiveEvent Event(DateTime date) => game.Settings.GamePlayEvents[Calendar.Turn(date, game.Settings.GamePlayEvents.Length)];

    RewardData? EventPack(string product, DateTime date) => Array.Find(Event(date).IapGain, pack => pack.Type == product);

    /// <summary>A purchase that the store repeats comes without its choices; the account still holds them.</summary>
    RewardData? Pack(Player player, string name, int[]? choices)
    {
        var pack = Array.Find(game.Settings.CustomPacks, pack => pack.Name == name);
        choices ??= StoredChoices(player);
        if (
            pack == null
            || choices.Length != pack.Content.Length
            || choices.Zip(pack.Content).Any(slot => slot.First < 0 || slot.First >= slot.Second.Length)
        )
            return null;
        player.Purchases.Packs[name] = player.Purchases.Packs.GetValueOrDefault(name) + 1;
        return RewardData.Sum(choices.Zip(pack.Content, (choice, slot) => slot[choice]));
    }

    int[] StoredChoices(Player player)
    {
        try
        {
            var text = game.World.Accounts[player.AccountId!].Data.GetValueOrDefault("customPack", "");
            return text == "" ? [] : JsonSerializer.Deserialize<int[]>(text) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    /// <param name="Shown">See <see cref="Holds"/>. Older clients name nothing.</param>
    record SaleBody(string Product, string Transaction, string? Shown = null);

    record OrderBody(JsonElement Receipt, string IdProduct, string IdTransaction, int[]? Data = null);
}
