/*
 * Plain record of one ranked player, as listed in the leaders of SeasonData.
 */
namespace Vardholm.Client;

public sealed class SeasonLeaderData
{
    /// <summary>The parts of the avatar.</summary>
    public string[]? avatar;
    public int rank;
    public string? name;
    public string? clan;
    public int level;
    public long power;
    public int pr;
}
