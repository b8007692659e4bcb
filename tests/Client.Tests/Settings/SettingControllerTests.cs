/*
 * Checks how a list of named texts becomes typed values in the static GameSettings. Apply builds
 * the list in the given order and hands it to the setting controller; the tests then read the
 * static fields, the error or the debug events. The order matters, because entries are worked off
 * one after the other and an unreadable one stops the rest.
 */
namespace Vardholm.Client.Tests;

public sealed class SettingControllerTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    void Apply(params (string Name, string? Value)[] settings) =>
        test.hub.settingController.SetAllSettingsToGameSettings([.. settings.Select(s => new Setting { name = s.Name, value = s.Value })]);

    [Fact]
    public void Reads_each_kind_of_value()
    {
        Apply(
            ("accelFactor", "3"),
            ("goldMultiplicator", "1.1"),
            ("canTranslate", "True"),
            ("dateFinSaison", "2024-05-01T10:00:00.000Z"),
            ("gainTimeoutForWatchAdInMs", "7200000"),
            ("templeBonus", "12"),
            ("skydustReward", "[5,6]"),
            ("marauders", """{"maxCampLevel":7,"army":{"Y_max":5}}"""),
            ("saphirPriceToMultiPostMovements", "8"),
            ("rewards", """[{"key":"first","reward":{"saphirs":3}}]"""),
            ("saphirForCreateClan ", "77"),
            ("saphirForCreateClan", "99")
        );
        Assert.Equal(3, GameSettings.accelFactor);
        Assert.Equal(1.1f, GameSettings.goldMultiplicator);
        Assert.True(GameSettings.canTranslate);
        Assert.Equal(new DateTime(2024, 5, 1, 10, 0, 0, DateTimeKind.Utc), GameSettings.dateFinSaison);
        // The text is in milliseconds and the field in minutes: 7200000 / 60000 = 120.
        Assert.Equal(120, GameSettings.minuteBetweenAds);
        Assert.Equal(12, GameSettings.templeBonus);
        Assert.Equal([5, 6], GameSettings.skydustReward);
        // The text names maxCampLevel and Y_max but not Z_min, which keeps its default of 9.
        Assert.Equal((7, 5, 9), (GameSettings.marauders.maxCampLevel, GameSettings.marauders.army.Y_max, GameSettings.marauders.army.Z_min));
        // One setting fills both prices.
        Assert.Equal((8, 8), (GameSettings.powerGroupPrice, GameSettings.powerScoutPrice));
        Assert.Equal(3, GameSettings.rewards![0].reward!.saphirs);
        // The name with the space at its end is the one that is read. The 99 under the clean name
        // comes later and still changes nothing.
        Assert.Equal(77, GameSettings.saphirForCreateClan);
    }

    [Fact]
    public void Gems_stand_in_the_order_of_the_text()
    {
        Apply(("gems", """{"5":{"gemPrice":50,"skydust":1},"1":{"gemPrice":10,"skydust":2}}"""));
        // Key 5 stands before key 1 in the text, so its price of 50 comes first. The lists are not
        // sorted by key, and whoever reads them by position depends on the text.
        Assert.Equal([50, 10], GameSettings.gemPricePerRarity);
        Assert.Equal([1, 2], GameSettings.gemSkydustRewardPerRarity);
        Assert.Equal(2, GameSettings.gemShop.Length);
    }

    [Fact]
    public void Keeps_only_custom_packs_that_make_sense()
    {
        const string dates = "\"startDate\":\"2024-01-01T00:00:00Z\",\"endDate\":\"2025-01-01T00:00:00Z\"";
        Apply(
            ("customPacks", $$"""[{"name":"other",{{dates}}},{"name":"CPClassic","priority":3,{{dates}}},{"name":"cpclassic","startDate":"soon"}]""")
        );
        // Of three packs one is left: the first has an unknown name and the third an unreadable
        // date. Unlike the single values, a bad pack is passed over without an error.
        Assert.Equal(3, Assert.Single(GameSettings.customPacks).Priority);
    }

    [Theory]
    [InlineData("accelFactor", "2.5")]
    [InlineData("goldPerHour", "much")]
    [InlineData("canTranslate", "yes")]
    [InlineData("skydustReward", "[1")]
    [InlineData("idGeneration", null)]
    public void An_unreadable_value_ends_the_list_and_names_the_setting(string name, string? value)
    {
        // The same setting stands before and after the bad one, to show where reading ends: the 1
        // is in force and the 2 is never reached.
        var error = Assert.Throws<FormatException>(() => Apply(("accelCost", "1"), (name, value), ("accelCost", "2")));
        Assert.Contains(name, error.Message);
        Assert.Equal(1, GameSettings.accelCost);
    }

    [Fact]
    public void The_player_decides_about_bad_words()
    {
        Apply();
        // With nothing saved the censoring is on, even for an empty list of settings.
        Assert.True(GameSettings.isCensured);
        test.preferences.Set(SettingController.Censure, 0);
        // The saved choice takes effect when settings are applied again.
        Apply();
        Assert.False(GameSettings.isCensured);
    }

    [Fact]
    public void Announces_what_developers_watch()
    {
        var heard = test.Hear(Events.NetworkDebug);
        Apply(("goldPerHour", "25"), ("idGeneration", "s7"), ("armyPerHour", "5"), ("conquestLimit", "1"));
        // conquestLimit is applied without being announced, so three lines answer four settings.
        Assert.Equal(["goldPerHour: 25", "idGeneration: s7", "armyPerHour: 5"], heard);
    }
}
