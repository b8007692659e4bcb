/*
 * Checks the catalogue of avatar and banner parts: texts, pictures, choices for each race, random
 * looks made from a seed, lookup by id and drawing. The tests share All, which gathers the parts
 * through the same creator methods that are under test, and races, which lists the single races.
 * Looks are compared as joined id strings, so the order of the parts counts as well.
 */
using SkiaSharp;

namespace Vardholm.Client.Tests;

public class AvatarPartsTests
{
    /// <summary>
    /// Only values with exactly one bit are races of their own; an empty mask or a combination such
    /// as All is dropped.
    /// </summary>
    static readonly RaceMask[] races = [.. Enum.GetValues<RaceMask>().Where(race => int.PopCount((int)race) == 1)];

    /// <summary>
    /// Avatar layers are the even numbers, so categories 0 to 8 ask for layers 0 to 16. Banners add
    /// layers 0 to 2, each with its colours and its images.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> All =>
        Enumerable
            .Range(0, 9)
            .SelectMany(category => AvatarEtendardCreator.GetCustoList(category * 2, RaceMask.All))
            .Concat(
                from layer in Enumerable.Range(0, 3)
                from type in (CustoType[])[CustoType.COLOR, CustoType.IMAGE]
                from part in AvatarEtendardCreator.GetEtendardCustoList(layer, type)
                select part
            );

    static string Ids(IEnumerable<AvatarCustoScriptable> parts) => string.Join(' ', parts.Select(part => part._id));

    [Fact]
    public void Every_part_has_a_name_in_every_language_and_a_picture()
    {
        var texts = new Texts();
        foreach (var language in texts.Languages)
        {
            texts.Language = language;
            Assert.All(All, part => Assert.True(texts.Has(part.custoNameKey), part.custoNameKey));
        }
        // An empty motif needs no picture, so only banner parts on layer 2 that name one are
        // looked up.
        Assert.All(All.Where(part => part.isEtendard && part.targetLayerImage0 == 2 && part.motif != ""), part => Assert.True(Icons.Has(part.motif)));
    }

    [Fact]
    public void Every_race_has_a_choice_for_its_whole_face()
    {
        foreach (var race in races)
        foreach (
            int layer in (int[])[AvatarLayer.Background, AvatarLayer.Armour, AvatarLayer.Shape, AvatarLayer.Skin, AvatarLayer.Mouth, AvatarLayer.Eyes]
        )
            Assert.NotEmpty(AvatarEtendardCreator.GetCustoList(layer, race));
    }

    [Fact]
    public void A_seed_always_gives_the_same_look()
    {
        // A missing seed counts as the text "null", so both calls must agree.
        Assert.Equal(
            Ids(AvatarEtendardCreator.GetRandomAvatarCustoScriptable("null")),
            Ids(AvatarEtendardCreator.GetRandomAvatarCustoScriptable(null))
        );
        var looks = Enumerable.Range(0, 50).Select(i => Ids(AvatarEtendardCreator.GetRandomAvatarCustoScriptable($"player {i}"))).ToList();
        // Two names may happen to share a look, so a few repeats among the 50 are allowed.
        Assert.True(looks.Distinct().Count() > 45);
        Assert.Equal(5, AvatarEtendardCreator.GetRandomEtendardCustoScriptable("Aelis").Length);
        // Players without parts must look the same to everybody, also after an update.
        Assert.Equal("banner0-sky", AvatarEtendardCreator.GetRandomEtendardCustoScriptable("Aelis")[0]._id);
    }

    [Fact]
    public void Unknown_parts_are_left_out()
    {
        // Unknown and empty ids fall out without a gap, and the others keep their order.
        Assert.Equal("bg-sea icon-key", Ids(AvatarEtendardCreator.GetCustoScriptable(["bg-sea", "gone", "", "icon-key"])));
        Assert.Null(AvatarEtendardCreator.GetFromID("gone"));
        Assert.Same(AvatarEtendardCreator.neutralAvatar[0], AvatarEtendardCreator.GetFromID("bg-neutral"));
        // The neutral background can be found by its id, yet it is left out when a look is put
        // together.
        Assert.Empty(AvatarEtendardCreator.GetCustoScriptable(["bg-neutral"]));
    }

    [Fact]
    public void Every_part_can_be_drawn()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        // No pixels are compared; the test passes when no part throws while it is drawn, each
        // avatar part once for every race it fits.
        foreach (var race in races)
        foreach (var part in All.Where(part => (part.race & race) != 0 && !part.isEtendard))
            Portrait.Draw(surface.Canvas, SKRect.Create(24, 24), (AvatarCustoScriptable[])[part]);
        foreach (var part in All.Where(part => part.isEtendard))
            BannerArt.Draw(surface.Canvas, 0, 0, .3f, Standard.Of([part]));
    }
}
