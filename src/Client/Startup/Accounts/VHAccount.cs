namespace Vardholm.Client;

/// <summary>Names what developers keep of a borrowed session.</summary>
public sealed class VHAccount
{
    public const string CHEAT_TOKEN_KEY = "CHEAT_TOKEN_KEY";
}
