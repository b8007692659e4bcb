namespace Vardholm.Engine;

public sealed class Row() : Line(true);
