/*
 * Tells clients the game's own time in Unix milliseconds.
 */
namespace Vardholm.LocalServer;

sealed class ClockCalls(Game game) : ICalls
{
    public void Declare(Routes routes) => routes.Get("/dateNow", _ => Answer.Ok(new DateTimeOffset(game.Now).ToUnixTimeMilliseconds()));
}
