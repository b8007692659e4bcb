namespace Vardholm.LocalServer;

/// <summary>The calls of one subject.</summary>
interface ICalls
{
    void Declare(Routes routes);

    /// <summary>Runs once at the start of the server: plans on the timeline what the saved state leaves open.</summary>
    void Resume() { }
}
