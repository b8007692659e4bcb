/*
 * Names four advisors, numbered 0 to 3 by their order here.
 */
namespace Vardholm.LocalServer;

enum Advisor
{
    WeaponMaster,
    Commander,
    Watcher,
    Harvester,
}
