using System.Security.Cryptography;
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>
/// Purchases of the store. No money moves here: the test store's receipts are signed by this server, and only those count, each for the
/// player, the product and the transaction that it names. The store repeats a purchase until the answer lets the client confirm it.
/// </summary>
sealed class StoreCalls(Game game, Tokens tokens) : ICalls
{
    public const string TestStore = "TestStore";

    const int Granted = 201;
    const int LongestId = 200;

    static readonly string[] SapphirePacks = ["firstpack", "secondpack", "thirdpack", "fourthpack", "fifthpack", "sixthpack"];

    public void Declare(Routes routes)
    {
        routes.Post("/teststore/sell", Sell);
        routes.Book("/iap/buy", Buy);
    }

    Answer Sell(Call call)
    {
        var sale = call.Read<SaleBody>();
        return sale.Transaction.Length is 0 or > LongestId || sale.Product.Length > LongestId
            ? Answer.Refused
            : Answer.Ok(new { signature = tokens.Issue(Tokens.Receipt, Sold(call.Me, sale.Product, sale.Transaction)) });
    }

    static string Sold(Player player, string product, string transaction) =>
        Convert.ToHexString(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes<string[]>([player.Id, Suffix(product), transaction])));

    /// <summary>Each platform has its own ids for the same product; they end alike.</summary>
    static string Suffix(string product) => product[(product.LastIndexOf('.') + 1)..];

    Answer Buy(Call call)
    {
        var order = call.Read<OrderBody>();
        if (order.IdTransaction.Length is 0 or > LongestId || !IsSigned(call.Me, order))
            return Answer.Refused;
        var product = Suffix(order.IdProduct);
        int pack = Array.IndexOf(SapphirePacks, product);
        if (call.Me.Purchases.Transactions.Contains(order.IdTransaction))
            return new(pack >= 0 ? Codes.SapphiresAlreadyGranted : Codes.AlreadyGranted);
        var reward = pack >= 0 ? Sapphires(call.Me, pack) : Find(call.Me, product, order.Data);
        if (reward == null)
            return Answer.Refused;
        call.Me.Purchases.Transactions.Add(order.IdTransaction);
        call.Me.Purchases.Any = true;
        return new(Granted, game.Granter.Grant(call.Me, reward));
    }

    bool IsSigned(Player player, OrderBody order) =>
        Member(order.Receipt, "Store") == TestStore
        && Member(order.Receipt, "Payload") is { } signature
        && tokens.Read(Tokens.Receipt, signature) == Sold(player, order.IdProduct, order.IdTransaction);

    static string? Member(JsonElement receipt, string name) =>
        receipt.ValueKind == JsonValueKind.Object && receipt.TryGetProperty(name, out var text) && text.ValueKind == JsonValueKind.String
            ? text.Deserialize<string>()
            : null;

    /// <summary>The first purchase counts double, as its tile says.</summary>
    RewardData Sapphires(Player player, int index)
    {
        var pack = game.Settings.SapphiresPacks[index];
        int sapphires = pack.At(game.Now);
        if (!player.Purchases.Sapphires)
            sapphires *= 2;
        player.Purchases.Sapphires = true;
        return new() { Saphirs = sapphires };
    }

    RewardData? Find(Player player, string product, int[]? choices) =>
        product switch
        {
            "onetimebundle" => Dated(player, game.Settings.OneTimeBundleGains),
            "cpclassic" => Pack(player, product, choices),
            _ => game.Subscriptions.Begin(player, product) ?? Bundle(player, product) ?? EventPack(product),
        };

    RewardData? Bundle(Player player, string product)
    {
        if (Array.Find(game.Settings.Bundles, bundle => bundle.Type == product) is not { } bundle)
            return null;
        player.Purchases.BundleIndex = bundle.Index;
        return Dated(player, bundle.Gain);
    }

    /// <summary>The next offers are timed from this purchase.</summary>
    RewardData Dated(Player player, RewardData reward)
    {
        player.Purchases.BundleDate = game.Now;
        return reward;
    }

    RewardData? EventPack(string product) =>
        Array.Find(game.Settings.GamePlayEvents[Calendar.Turn(game.Now, game.Settings.GamePlayEvents.Length)].IapGain, pack => pack.Type == product);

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
        int bought = player.Purchases.Packs.GetValueOrDefault(name);
        if (game.Now < pack.StartDate || game.Now > pack.EndDate || pack.MaxQty > 0 && bought >= pack.MaxQty)
            return null;
        player.Purchases.Packs[name] = bought + 1;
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

    record SaleBody(string Product, string Transaction);

    record OrderBody(JsonElement Receipt, string IdProduct, string IdTransaction, int[]? Data = null);
}
