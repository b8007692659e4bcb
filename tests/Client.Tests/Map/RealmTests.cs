/*
 * Checks how Realm turns holdings into borders and colours at different levels of detail. Sides
 * measures a border by dividing its corners by those of one side, and gives 0 when there is no
 * flat border.
 */
namespace Vardholm.Client.Tests;

/// <summary>Borders and colours of the land.</summary>
public class RealmTests
{
    /// <summary>The own border has two lines of two triangles on each side of a tile.</summary>
    const int OwnSide = 12;

    static int Sides(int lod, params Holding[] holdings) => (new Realm(default, holdings, lod).Borders.Flat?.Corners ?? 0) / OwnSide;

    static Holding Own(params Loc[] land) => new("me", Relation.Own, [.. land]);

    [Fact]
    public void Land_of_one_owner_has_one_border()
    {
        Assert.Equal(6, Sides(0, Own(default(Loc))));
        // Two tiles have 12 sides, and the one they share is drawn for neither: 12 - 2 = 10.
        Assert.Equal(10, Sides(0, Own(default, new Loc(1, 0))));
        Assert.Equal(10, Sides(0, Own(default(Loc)), Own(new Loc(1, 0))));
    }

    [Fact]
    public void Nobodys_land_has_borders_only_near_by_and_no_colour()
    {
        var nobody = new Holding("1", Relation.Neutral, [default]);
        Assert.NotNull(new Realm(default, [nobody], 2).Borders.Flat);
        Assert.Null(new Realm(default, [nobody], 3).Borders.Flat);
        Assert.All(new Realm(default, [nobody], 3).Colors, c => Assert.Equal(0, c.A));
        Assert.Single(new Realm(default, [Own(default(Loc))], 3).Colors, c => c.A > 0);
    }

    [Fact]
    public void A_scrap_that_is_cut_off_falls_to_its_neighbour()
    {
        var island = new Loc(40, 0);
        var land = Hex.Area(island, 3).ToList();
        var mine = land.Except([island]).ToArray();
        // A hole in the own land would add six sides. Equal counts show that the lone neutral tile
        // leaves none.
        Assert.Equal(Sides(0, Own([.. land])), Sides(0, Own(mine), new Holding("1", Relation.Neutral, [island])));
    }
}
