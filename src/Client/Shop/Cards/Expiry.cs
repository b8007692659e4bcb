namespace Vardholm.Client;

/// <summary>Keeps a label at the time that is left.</summary>
sealed class Expiry(DateTime end, string key = "") : Component
{
    string shown = "";

    protected override void OnUpdate()
    {
        var left = end > Utils.dateNow ? Utils.TimeUtils(end) : Utils.FormatDate2Infos(default);
        if (left == shown)
            return;
        shown = left;
        ((Label)Node).Text = key == "" ? left : Utils.texts.Format(key, left);
    }
}
