/*
 * Pairs one movement report with one PvE battle report, both starting as fresh objects rather than
 * null.
 */
namespace Vardholm.Client;

public sealed class PveBattleReportSocket
{
    public MovementReportSocket mvt = new();
    public PveBattleReport report = new();
}
