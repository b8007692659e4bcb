/*
 * Opens thirty chests through the server, so that a lucky draw can hardly pass for a rule.
 */
using Vardholm.Rules;

namespace Vardholm.LocalServer.Tests;

public class BoxTests
{
    [Fact]
    public async Task Every_chest_holds_something_of_each_of_its_types()
    {
        await using var field = await Field.Start();
        field.Me.Stock.Boxes.Chests = 30;
        for (int chest = 0; chest < 30; chest++)
        {
            // Emptied before each opening, so that the five copies and the types 0, 1 and 2 come
            // from one chest.
            field.Me.Items.Clear();
            Assert.Equal(200, (await field.Server.Ask("POST", "/player/inventory/openLoot/", """{"p":"c"}""", field.Token)).Code);
            Assert.Equal([0, 1, 2], field.Me.Items.Select(item => Items.Type(item.Id)).Distinct().Order());
            Assert.Equal(5, field.Me.Items.Sum(item => item.Copies));
        }
    }
}
