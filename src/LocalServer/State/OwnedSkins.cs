/*
 * Lists owned city skins, starting with skin 0, which Player.CitySkin also defaults to.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed class OwnedSkins
{
    [JsonPropertyName("c")]
    public List<int> Cities { get; init; } = [0];
}
