/*
 * Holds one id string, empty rather than null until set.
 */
namespace Vardholm.Client;

public sealed class UserId
{
    public string _id = "";
}
