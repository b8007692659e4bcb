namespace Vardholm.LocalServer;

/// <summary>The calls of one subject.</summary>
interface ICalls
{
    void Declare(Routes routes);

    /// <summary>Plans on the timeline what the state of the world leaves open: at the start of the server and of each season.</summary>
    void Resume() { }
}
