/*
 * Pairs one movement report with one PvP battle report, both starting as fresh objects rather than
 * null.
 */
namespace Vardholm.Client;

public sealed class PvpBattleReportSocket
{
    public MovementReportSocket mvt = new();
    public PvpBattleReport report = new();
}
