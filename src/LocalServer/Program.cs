namespace Vardholm.LocalServer;

static class Program
{
    static void Main() { }
}
