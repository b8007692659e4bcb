namespace Vardholm.Client;

/// <summary>Builds meshes on other threads, a few at a time: neither they nor their way to the graphics card may hold up a frame.</summary>
sealed class Workshop(Scene scene)
{
    const int Most = 4;
    int orders;

    public bool TakesOrders => orders < Most;

    public async Task<T> Make<T>(Func<T> build)
    {
        orders++;
        try
        {
            return await scene.Work(build);
        }
        finally
        {
            orders--;
        }
    }
}
