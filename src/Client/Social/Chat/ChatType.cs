/*
 * Names the chat a line belongs to, for posting and colouring.
 */
namespace Vardholm.Client;

public enum ChatType
{
    Global,
    Clan,
    Private,
}
