/*
 * Pins down the text format of game tables and the faults its parser reports. ParseList reads rows
 * that begin with dashes or stand in brackets; a faulty row goes into the static Errors list with
 * its path and line, and the sound rows around it are still returned. Parse reads one value and
 * throws on a fault. The constructor empties Errors before each test, and the small classes at the
 * end serve the tests about constructors and defaults.
 */
using Velmora.DirtyDataEditor;
using Velmora.Numerics;
using static Velmora.DirtyDataEditor.DirtyDataParser;

namespace Velmora.Foundation.Tests.DirtyDataEditor;

public class DirtyDataParserTests
{
    public DirtyDataParserTests() => Errors.Clear();

    [Fact]
    public void A_row_begins_with_dashes_and_has_a_property_a_line()
    {
        // Windows line ends, blank lines, comments on their own line, indentation, a comma before
        // a closing bracket, a bare name without a colon and words after the dashes must all pass
        // without an error.
        var weapons = ParseList<Weapon>("""

            # Weapons that heroes carry.
            ---
            key: "rifle"
              damage:12
            # tried 14 before
            reach: "Near"
            spread: 0.5
            price: "2.5E400"
            max_level: 9
            growth: "10 * 2"
            levels: ["5", "n * 2"]

            tags: ["ranged", "starter", ]
            parts: {scope: {weight: 0.25}, "long barrel": {}}
            stock: { "weight" : 1 }
            tags_old
            --- the next one
            key: "pistol"
            damage: -3
            """.ReplaceLineEndings("\r\n"));

        Assert.Empty(Errors);
        Assert.Equal(["rifle", "pistol"], weapons.Select(weapon => weapon.key));
        var rifle = weapons[0];
        Assert.Equal((12, Reach.Near, 0.5f, 9), (rifle.damage, rifle.reach, rifle.spread, rifle.maxLevel));
        Assert.Equal(BigDouble.Parse("2.5E400"), rifle.price);
        Assert.Equal("10 * 2", rifle.growth!.Expression);
        // The list has two entries, yet index 3 answers: the result 6 is the last formula, n * 2,
        // with n at 3.
        Assert.Equal(6, rifle.levels![3]);
        Assert.Equal(["ranged", "starter"], rifle.tags);
        // The empty braces of "long barrel" give a part whose weight is its default, 3.
        Assert.Equal((0.25, 3, 1), (rifle.parts["scope"].weight, rifle.parts["long barrel"].weight, rifle.stock.weight));
    }

    [Fact]
    public void A_property_that_is_left_out_has_its_default()
    {
        var weapons = ParseList<Weapon>("""
            ---
            key: "a"
            damage: 1
            ---
            key: "b"
            damage: 1
            """);

        var weapon = weapons[0];
        Assert.Equal((Reach.Far, 2f, 1.5, null), (weapon.reach, weapon.spread, weapon.price, weapon.maxLevel));
        Assert.Null(weapon.growth);
        Assert.Empty(weapon.parts);
        Assert.Equal(3, weapon.stock.weight);
        // The default list must be made anew for a row; a shared one would carry "changed" into
        // the second weapon.
        weapon.tags.Add("changed");
        Assert.Empty(weapons[1].tags);
    }

    [Theory]
    [InlineData("")]
    [InlineData(" \r\n\t\n")]
    [InlineData(" [ ] ")]
    [InlineData("# Weapons.\n")]
    [InlineData("# Weapons.\n\n# None yet.\n[]")]
    public void A_table_may_be_empty(string text)
    {
        Assert.Empty(ParseList<Weapon>(text));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The first number is 2^32 + 1, which would wrap around to 1 in 32 bits, so the range has to
    /// be checked. A comment after a value is a fault, an exponent needs its sign, and enum names
    /// are quoted and match by case.
    /// </summary>
    [Theory]
    [InlineData("damage: 4294967297", "damage", "Failed to parse 'damage(Int32)' property of 'Weapon': Expected a whole number from -2147483648 to 2147483647 but found '4294967297'")]
    [InlineData("damage: many", "damage", "Failed to parse 'damage(Int32)' property of 'Weapon': Expected a whole number from -2147483648 to 2147483647 but found 'many'")]
    [InlineData("damage: 5 # note", "damage", "Failed to parse 'damage(Int32)' property of 'Weapon': Invalid property value")]
    [InlineData("damage : 5", "damage", "Expected ':' but found ' '")]
    [InlineData("max_level: 1.5", "max_level", "Failed to parse 'max_level(Nullable<Int32>)' property of 'Weapon': Invalid property value")]
    [InlineData("spread: 1E5", "spread", "Failed to parse 'spread(Single)' property of 'Weapon': Expected '-' but found '5'")]
    [InlineData("spread: 1E+39", "spread", "Failed to parse 'spread(Single)' property of 'Weapon': Expected a number from -3.4028235E+38 to 3.4028235E+38 but found '1E+39'")]
    [InlineData("reach: Near", "reach", "Failed to parse 'reach(Reach)' property of 'Weapon': Expected '\"' but found 'N'")]
    [InlineData("reach: \"near\"", "reach", "Failed to parse 'reach(Reach)' property of 'Weapon': Requested value 'near' was not found.")]
    [InlineData("growth: \"1 +\"", "growth", "Failed to parse 'growth(FormulaBigDouble)' property of 'Weapon': A value is missing in the formula \"1 +\", column 4")]
    [InlineData("parts: {scope: {size: 1}}", "parts", "Failed to parse 'parts(Dictionary<String,Part>)' property of 'Weapon': Unknown property 'size' in 'Part'")]
    [InlineData("tags: [\"a\"", "tags", "Failed to parse 'tags(List<String>)' property of 'Weapon': Expected ',' but found end of string")]
    public void A_row_with_a_fault_is_reported_and_left_out(string line, string key, string message)
    {
        var weapons = ParseList<Weapon>($"""
            ---
            key: "a"
            damage: 1
            ---
            key: "b"
            damage: 1
            {line}
            ---
            key: "c"
            damage: 1
            """, "Configs/main/weapons");

        Assert.Equal([new DirtyDataError("Configs/main/weapons", 7, key, message)], Errors);
        Assert.Equal(["a", "c"], weapons.Select(weapon => weapon.key));
    }

    [Fact]
    public void All_faults_are_reported_at_once_and_an_unknown_property_costs_no_row()
    {
        var weapons = ParseList<Weapon>("""
            ---
            key: 5
            damage: "5"
            ---
            spread: 5
            --
            key: "a"
            damage: 1
            ---
            key: "b"
            damage: 1
            damagge: 2
            """, "weapons");

        Assert.Equal(
            [
                "content/weapons.txt(2): Failed to parse 'key(String)' property of 'Weapon': Expected '\"' but found '5'",
                "content/weapons.txt(3): Failed to parse 'damage(Int32)' property of 'Weapon': Expected a whole number from -2147483648 to 2147483647 but found '\"5\"'",
                "content/weapons.txt(4): Missing required property 'key' in 'Weapon'",
                "content/weapons.txt(4): Missing required property 'damage' in 'Weapon'",
                "content/weapons.txt(6): Expected '---' but found '--'",
                "content/weapons.txt(12): Unknown property 'damagge' in 'Weapon'",
            ],
            Errors.Select(error => error.ToString()));
        Assert.Equal(["b"], weapons.Select(weapon => weapon.key));
    }

    [Fact]
    public void Rows_of_several_kinds_stand_in_brackets()
    {
        // The type property selects the class of a row, also for rows nested inside another. Names
        // may be written with or without quotes.
        var rewards = ParseList<Reward>("""
            [
                {type: "coins", amount: 5},
                {"type": "box", "note": "for \"you\"", "rewards": [
                    {"type": "coins", "amount": 1},
                    {"type": "box", "rewards": []}
                ]},
            ]
            """);

        Assert.Empty(Errors);
        Assert.Equal(5, Assert.IsType<CoinReward>(rewards[0]).amount);
        var box = Assert.IsType<BoxReward>(rewards[1]);
        Assert.Equal(("box", "for \"you\""), (box.type, box.note));
        Assert.Equal(1, Assert.IsType<CoinReward>(box.rewards[0]).amount);
        Assert.Empty(Assert.IsType<BoxReward>(box.rewards[1]).rewards);
    }

    /// <summary>
    /// After a fault the parser must find the end of the row to go on with the next one. Brackets
    /// inside texts, as in "]" and "{", must not count for that, and in "C:\\" the second backslash
    /// is escaped, so the quote after it does close the text.
    /// </summary>
    [Theory]
    [InlineData("{}", "type", "'type' property must be set for polymorphic 'Reward'")]
    [InlineData("{note: \"a\", type: \"coins\"}", "type", "Property 'type' must be first in 'Reward'")]
    [InlineData("{kind: \"coins\"}", "kind", "Unknown property 'kind' in 'Reward'")]
    [InlineData("{type: \"Coins\"}", "type", "Polymorphic type not found: baseType = Velmora.Foundation.Tests.DirtyDataEditor.Reward, name=Coins")]
    [InlineData("{type: \"coins\"}", "amount", "Missing required property 'amount' in 'CoinReward'")]
    [InlineData("{type: \"coins\", amount: [1, \"]\"], note: \"{\"}", "amount", "Failed to parse 'amount(Int32)' property of 'CoinReward': Expected a whole number from -2147483648 to 2147483647 but found '[1'")]
    [InlineData("{type: \"coins\", amount: x, note: \"C:\\\\\"}", "amount", "Failed to parse 'amount(Int32)' property of 'CoinReward': Expected a whole number from -2147483648 to 2147483647 but found 'x'")]
    [InlineData("{type: \"coins\", amount: 1, note: 5}", "note", "Failed to parse 'note(String)' property of 'CoinReward': Expected '\"' but found '5'")]
    public void A_fault_in_brackets_costs_one_row(string row, string key, string message)
    {
        var rewards = ParseList<Reward>($$"""
            [
                {type: "coins", amount: 1},
                {{row}},
                {type: "coins", amount: 3}
            ]
            """, "drops");

        Assert.Equal([new DirtyDataError("drops", 3, key, message)], Errors);
        Assert.Equal([1, 3], rewards.Cast<CoinReward>().Select(reward => reward.amount));
    }

    [Theory]
    [InlineData("key: 1", "content/drops.txt(1): Expected '[' but found 'k'")]
    [InlineData("[\n{type: \"box\", rewards: []}\n{type: \"box\", rewards: []}]", "content/drops.txt(3): Invalid property value")]
    [InlineData("[\n", "content/drops.txt(2): Expected '{' but found end of string")]
    [InlineData("---\ntype: \"box\"", "content/drops.txt(1): Yaml must not contains root level polymorphic types 'Reward'")]
    public void A_table_that_makes_no_sense_is_reported(string text, string error)
    {
        // A missing comma is noticed only after the first row was read, so one row may remain.
        // Further errors may follow, and only the first is compared.
        Assert.True(ParseList<Reward>(text, "drops").Count <= 1);
        Assert.Equal(error, Errors[0].ToString());
    }

    /// <summary>
    /// An unknown escape such as \q vanishes with its letter, and a text that is never closed ends
    /// where the input ends.
    /// </summary>
    [Theory]
    [InlineData(@"""a \""b\"" \\ \/ c""", "a \"b\" \\ / c")]
    [InlineData(@"""\b\f\n\r\t""", "\b\f\n\r\t")]
    [InlineData(@"""\u0041\u00e9\q""", "A\u00e9")]
    [InlineData("\"never closed", "never closed")]
    public void A_text_may_hold_signs_that_are_hard_to_type(string written, string expected) =>
        Assert.Equal(expected, Parse<string>(written));

    /// <summary>
    /// The three cases are a digit that is not hexadecimal, a code cut short and a backslash with
    /// nothing after it.
    /// </summary>
    [Theory]
    [InlineData(@"""\u00G1""")]
    [InlineData(@"""\u00")]
    [InlineData(@"""\")]
    public void A_broken_escape_is_refused(string written) =>
        Assert.Throws<DirtyDataParseException>(() => Parse<string>(written));

    [Fact]
    public void Numbers_have_a_point_and_a_signed_exponent()
    {
        Assert.Equal([100000, -0.5, 0.5, 7], Parse<List<double>>("[1E+5, -.5, 5E-1, 7]"));
        // Without its sign this number is one more than a long can hold, so it cannot be read as
        // positive and negated afterwards.
        Assert.Equal(long.MinValue, Parse<long>("-9223372036854775808"));
        Assert.Equal(BigDouble.Parse("1.5E+30"), Parse<BigDouble>("1.5E+30"));
        // A FixedDouble may be written plainly or in quotes.
        Assert.Equal([0.25m, 0.5m], Parse<List<FixedDouble>>("[0.25, \"0.5\"]").Select(value => (decimal)value));
        Assert.Equal(new GameTime(new DateTime(2024, 3, 1, 8, 5, 0)), Parse<GameTime>("\"2024-03-01 08:05\""));
    }

    [Fact]
    public void A_game_can_add_types_and_say_how_records_begin()
    {
        // The parser registered for Version reads the written "1.2" and must be there before
        // Release is parsed. The activator supplies the constructor argument and may preset fields
        // such as isPublic that no table property fills.
        DirtyDataParsers.Register(text => new Version(text));
        DirtyDataTypeActivator.Register(() => new Release("beta") { isPublic = true });

        var release = Parse<Release>("{since: \"1.2\"}");
        Assert.Equal((new Version(1, 2), new Version(9, 9), "beta", true), (release.since, release.until, release.Name, release.isPublic));
        // Nothing is registered for this class, so its constructor argument is null.
        Assert.Null(Parse<Nameless>("{}").Name);
    }

    [Fact]
    public void A_default_that_does_not_fit_its_type_is_refused()
    {
        // The empty braces leave the price out, which brings its default into play. A text is not
        // converted to a BigDouble, and null does not fit a value type; its name in the message is
        // empty.
        Assert.Equal("Cannot cast from 'System.String' to 'BigDouble'", Assert.Throws<InvalidCastException>(() => Parse<Costly>("{}")).Message);
        Assert.Equal("Cannot cast from '' to 'BigDouble'", Assert.Throws<InvalidCastException>(() => Parse<Free>("{}")).Message);
    }

    [DDEObject]
    public sealed class Release(string name)
    {
        [DDE("since")] public Version since = null!;
        /// <summary>
        /// The default is a text because an attribute argument has to be a constant, which a
        /// Version cannot be.
        /// </summary>
        [DDE("until", "9.9")] public Version until = null!;
        public bool isPublic;

        public string Name => name;
    }

    [DDEObject]
    public sealed class Nameless(string name)
    {
        public string Name => name;
    }

    [DDEObject]
    public sealed class Costly
    {
        [DDE("price", "much")] public BigDouble price;
    }

    [DDEObject]
    public sealed class Free
    {
        [DDE("price", null)] public BigDouble price;
    }
}
