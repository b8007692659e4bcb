/*
 * Lists kinds of identity; inserting or reordering members shifts their implicit numbers, which
 * start at 0.
 */
namespace Vardholm.LocalServer;

enum Identity
{
    CustomId,
    AndroidDevice,
    IosDevice,
    Google,
    Facebook,
    Apple,
}
