/*
 * Holds the text keys, advisor and facts of one page, read from the asset AdvisorPages; the
 * advisor's text has to name a value of the enum Advisor, which the view parses.
 */
namespace Vardholm.Client;

/// <summary>How an advisor introduces himself.</summary>
public sealed class AdvisorPage
{
    public string advisor = "",
        titleKey = "",
        textKey = "";
    public List<Fact> facts = [];

    public sealed class Fact
    {
        public string icon = "",
            key = "";
    }

    sealed class Council
    {
        public List<AdvisorPage> pages = [];
    }

    public static List<AdvisorPage> Load() => Json.Read<Council>(Assets.Bytes("AdvisorPages")).pages;
}
