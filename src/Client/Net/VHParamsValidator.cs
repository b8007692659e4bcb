/*
 * Checks texts, sizes and ranges directly, and leaves orders to judge their own completeness
 * through AllPropertiesAreVerified; the argument types choose the overload.
 */
namespace Vardholm.Client;

/// <summary>Whether the arguments of a request are complete. An incomplete one is never sent.</summary>
public static class VHParamsValidator
{
    /// <summary>
    /// One null or empty text fails the whole set, and so does a call without texts: ("a", "")
    /// gives false, and so does ().
    /// </summary>
    public static bool IsValidBody(params ReadOnlySpan<string?> texts)
    {
        foreach (var text in texts)
        {
            if (string.IsNullOrEmpty(text))
                return false;
        }
        return texts.Length > 0;
    }

    public static bool IsValidBody(int boxSize, IReadOnlyCollection<Loc> centres) => boxSize != 0 && centres.Count > 0;

    /// <summary>
    /// Only the range decides; the place is not looked at.
    /// </summary>
    public static bool IsValidBody(Loc place, int range) => range != 0;

    public static bool IsValidStringToDate(string? text) => Utils.IsValidDate(text);

    public static bool IsValidBody(ScoutMovement order) => order.AllPropertiesAreVerified();

    public static bool IsValidBody(GroupMovement order) => order.AllPropertiesAreVerified();

    public static bool IsValidBody(PreMovementPvp order) => order.AllPropertiesAreVerified();

    public static bool IsValidBody(PreMovementPve order) => order.AllPropertiesAreVerified();

    /// <summary>
    /// An empty sequence passes, since All is true when there is nothing to check.
    /// </summary>
    public static bool IsValidBody(IEnumerable<PreMovementPvp> orders) => orders.All(order => order.AllPropertiesAreVerified());

    public static bool IsValidBody(LevelUpData order) => order.AllPropertiesAreVerified;

    public static bool IsValidBody(MissingMovementEntities missing) => missing.AllPropertiesAreVerified;
}
