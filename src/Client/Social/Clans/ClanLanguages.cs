namespace Vardholm.Client;

/// <summary>The languages that a clan can speak, by the codes that the server keeps.</summary>
static class ClanLanguages
{
    public const string All = "ALL";

    public static readonly string[] Codes = [All, "EN", "JA", "FR", "DU", "ES", "IT", "KO", "PL", "PT", "RU", "ZH", "TR"];

    public static string Name(string code) => Utils.texts.Has($"VH_LANGUAGE_{code}") ? Utils.Text($"VH_LANGUAGE_{code}") : code;
}
