using System.Globalization;
using Vardholm.Desktop;

namespace Vardholm.Game;

public class DeviceTests
{
    [Theory]
    [InlineData("fr-CA", "French")]
    [InlineData("pt-BR", "Portuguese")]
    [InlineData("zh-SG", "Simplified_Chinese")]
    [InlineData("zh-TW", "Traditional_Chinese")]
    public void The_language_of_the_machine_has_the_games_name(string culture, string language) =>
        Assert.Equal(language, Device.LanguageOf(new CultureInfo(culture)));
}
