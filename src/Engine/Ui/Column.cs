namespace Vardholm.Engine;

public sealed class Column() : Line(false);
