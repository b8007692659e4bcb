namespace Vardholm.Client;

/// <summary>Cards side by side as the rows of a <see cref="ListPage"/>.</summary>
public static class CardRows
{
    /// <summary>The cards of a short row are as wide as the others.</summary>
    public static IEnumerable<Row> Of(IEnumerable<Widget> cards, int length, float height) =>
        cards
            .Chunk(length)
            .Select(line => new Row
            {
                Gap = 18,
                Height = height,
                Children = [.. line, .. Enumerable.Range(line.Length, length - line.Length).Select(_ => new Stack { Grow = 1 })],
            });
}
