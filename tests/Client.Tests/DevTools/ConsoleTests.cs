/*
 * Checks how CreateMessage styles a log line by its bracketed subject; an unknown, missing or
 * unclosed subject leaves the line unchanged.
 */
namespace Vardholm.Client.Tests;

public class ConsoleTests
{
    [Theory]
    [InlineData("[lesson] on", "<color=#9FD66A><size=24>[lesson] on</size></color>")]
    [InlineData("[Nobody] on", "[Nobody] on")]
    [InlineData("plain", "plain")]
    [InlineData("[", "[")]
    public void A_subject_of_the_table_has_its_own_look(string line, string shown) => Assert.Equal(shown, CustomDebugClass.CreateMessage(line));
}
