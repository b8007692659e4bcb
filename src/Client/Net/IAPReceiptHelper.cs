/*
 * Unwraps a purchase receipt layer by layer, keeping nothing between calls. The outer JSON gives
 * the store and a payload text; for Android that text is parsed again, and GetAndroidOrderId then
 * parses the json text inside the result of GetAndroidPayload.
 */
namespace Vardholm.Client;

/// <summary>Reads a store's receipt, which holds JSON texts within JSON texts.</summary>
public static class IAPReceiptHelper
{
    public static string GetStore(string receipt) => Json.Read<ReceiptModel>(receipt).Store;

    public static string GetIOSPayload(string receipt) => Json.Read<ReceiptModel>(receipt).Payload;

    /// <summary>
    /// Payload is a string to the first read, so its content needs a second one.
    /// </summary>
    public static PayloadModel GetAndroidPayload(string receipt) => Json.Read<PayloadModel>(Json.Read<ReceiptModel>(receipt).Payload);

    public static string GetAndroidOrderId(PayloadModel payload) => Json.Read<DetailModel>(payload.json).orderId;

    public sealed class ReceiptModel
    {
        public string Store = "";
        public string TransactionID = "";
        public string Payload = "";
    }

    public sealed class PayloadModel
    {
        public string json = "";
        public string signature = "";
    }

    public sealed class DetailModel
    {
        public string orderId = "";
        public string packageName = "";
        public string productId = "";
    }
}
