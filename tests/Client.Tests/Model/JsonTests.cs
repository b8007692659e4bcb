/*
 * Pins down how Json reads text whose members may hold anything, and how it writes objects back.
 * Two tests read into Sample and compare the text that Json.Write makes of the result, so one
 * assertion covers the members together. The other two show where this leniency ends: text that is
 * broken, or of the wrong kind at the top level, throws a JsonException.
 */
using System.Text.Json;

namespace Vardholm.Client.Tests;

public class JsonTests
{
    sealed class Inner
    {
        /// <summary>
        /// Not zero, so that a kept default can be told from a member reset to 0.
        /// </summary>
        public int n = 7;
    }

    sealed class Sample
    {
        public string? text = "kept";
        public int whole = -1;
        public double real = 1.5;
        public bool flag = true;
        public Loc? place = new Loc(1, 2);
        public Inner inner = new();
        public int[] numbers = [3];
        public List<Inner> records = [];
        public string[] texts = [];
        public Dictionary<int, int> byNumber = new() { [2] = 4 };
        public Dictionary<string, Inner> byText = [];
        public List<Version> versions = [];
        /// <summary>
        /// Has no setter and is absent from the text expected below: the fields are written, this
        /// is not.
        /// </summary>
        public int Shown => whole;
    }

    static readonly string Defaults = Json.Write(new Sample());

    [Theory]
    [InlineData("""{}""")]
    [InlineData(
        """{"text":null,"whole":null,"real":null,"flag":null,"place":null,"inner":null,"numbers":null,"records":null,"byNumber":null,"byText":null}"""
    )]
    [InlineData("""{"text":[1],"whole":{"a":1},"real":"x","flag":"?","place":"1,2","inner":[1],"numbers":5,"records":{"n":1},"byNumber":[]}""")]
    [InlineData("""{"whole":99999999999,"real":1e999,"place":[1],"unknown":{"whole":[5]},"texts":"","byText":7}""")]
    public void MembersThatCannotBeReadKeepTheirDefaults(string text) => Assert.Equal(Defaults, Json.Write(Json.Read<Sample>(text)));

    [Fact]
    public void Reads_what_can_be_read_beside_what_cannot()
    {
        var sample = Json.Read<Sample>(
            """
            {"text":5,"whole":"12","real":"2.5","flag":1,"place":[3,-4],"inner":{"n":null,"x":1},"numbers":[1,"2",null,4.0],
            "records":[{"n":1},null,5,{"n":[]}],"texts":["a",null,"c"],"byNumber":{"3":9,"x":1},"byText":{"a":{"n":2},"b":3},"versions":["1.2","x",{}]}
            """
        );
        // A null number becomes 0 and a null text becomes empty, so later entries keep their
        // places. Records, versions and dictionary entries that cannot be read are dropped
        // instead, but a record whose n is unreadable stays and keeps its 7.
        Assert.Equal(
            """
            {"text":"5","whole":12,"real":2.5,"flag":true,"place":[3,-4],"inner":{"n":7},"numbers":[1,2,0,4],"records":[{"n":1},{"n":7}],"texts":["a","","c"],"byNumber":{"3":9},"byText":{"a":{"n":2}},"versions":["1.2"]}
            """,
            Json.Write(sample)
        );
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"n\":")]
    [InlineData("<html>")]
    public void Text_that_is_no_answer_is_an_error(string text)
    {
        Assert.Throws<JsonException>(() => Json.Read<Inner>(text));
        Assert.Throws<JsonException>(() => Json.Read<Inner[]>(text));
    }

    [Fact]
    public void An_answer_of_the_wrong_kind_is_an_error()
    {
        Assert.Throws<JsonException>(() => Json.Read<Inner[]>("{}"));
        Assert.Throws<JsonException>(() => Json.Read<Inner>("[]"));
    }
}
