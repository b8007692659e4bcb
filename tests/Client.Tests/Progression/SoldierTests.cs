/*
 * Checks which look SoldierCustomization.Build picks for a layer from the skill levels, using a
 * small list put in with Fill.
 */
namespace Vardholm.Client.Tests;

public sealed class SoldierTests : IDisposable
{
    readonly TestStore store = new();

    public void Dispose() => store.Dispose();

    [Fact]
    public void Each_layer_wears_the_best_that_its_skill_has_reached()
    {
        static SoldierCustoScriptable Look(int skill, int level, string sprite, string target = "sword") =>
            new()
            {
                skillType = skill,
                level = level,
                sprite = sprite,
                target = target,
            };
        static string Sword(int attack, int defense = 0) => SoldierCustomization.Build(attack, defense, 0, 0)["sword"];

        var looks = store.hub.skillsSoldierRef;
        Assert.All(looks.list, look => Assert.Contains(look.target, SoldierArt.Layers));
        looks.Fill([Look(0, 10, "long"), Look(0, 5, "short"), Look(1, 10, "guard"), Look(4, 0, "stick"), Look(0, 1, "hat", "nowhere")]);
        // The stick needs level 0 and serves until attack reaches 5; at 12, long beats short. With
        // defence 10 as well, long and guard both qualify at level 10, and guard wins.
        Assert.Equal(("stick", "short", "long", "guard"), (Sword(4), Sword(7), Sword(12), Sword(12, 10)));
        Assert.Equal("", SoldierCustomization.Build(20, 20, 20, 20)["bag"]);
    }
}
