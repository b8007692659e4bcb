/*
 * Takes in battle reports: the overload without a flag passes false for reSendIfNull, and the
 * other methods have empty bodies.
 */
namespace Vardholm.Client;

/// <summary>What has become of battles.</summary>
public sealed partial class ActionController
{
    public void OnGetSelectiveReport(VHResponseInfo answer) => OnGetSelectiveReport(answer, false);

    public void OnGetSelectiveReport(VHResponseInfo answer, bool reSendIfNull) { }

    public void ProcessReports(PvpBattleReport[] reports, bool reSendIfNull) { }

    public void ProcessReports(PveBattleReport[] reports) { }
}
