namespace Vardholm.Desktop;
static class Program { static void Main() { } }
