namespace Vardholm.LocalServer;

/// <summary>
/// What an army's sender could count on when it set out. It holds in the battle, whatever he wears or hires by then, and whoever has risen or
/// fallen meanwhile.
/// </summary>
/// <param name="Skills">His, in percent.</param>
/// <param name="Foe">Who owned the city. Only against him does the factor on the experience hold.</param>
/// <param name="Rate">On what a camp gives up.</param>
sealed record Promise(Dictionary<int, float> Skills, string? Foe = null, float Factor = 1, float Rate = 0);
