namespace Vardholm.LocalServer;

/// <summary>What drives a player led by the computer.</summary>
sealed class Rival
{
    /// <summary>Among all of them, from 0, the weakest. It stays for ever. None: the world is older than these notes.</summary>
    public int? Place { get; set; }

    /// <summary>Its power at the season's end as a share of <see cref="CommonPower"/>.</summary>
    public double Ambition { get; set; }

    /// <summary>How many times smaller that share is in the middle of the season. Below 1: begins strong and falls back.</summary>
    public double Tilt { get; set; } = 1;
}
