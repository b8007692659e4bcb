namespace Vardholm.Client;

/// <summary>The server environment that a build is made for. Its names stand in addresses.</summary>
public enum Environnement
{
    dev,
    stage,
    prod,
    beta,
}
