/*
 * Checks how boosts from tables and from code combine into one value for a trait, and how that
 * value follows its inputs. The constructor builds a collection in which Resistance is a
 * percentage and Damage a plain value, and a formula context that knows the variable n. Tests
 * register boosts under a lifetime, advance the frame so that reactions run, and compare values or
 * details. Ending a lifetime takes its boosts away again.
 */
using Engine.Reactive;
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Boosts;

public sealed class BoostTests : IDisposable
{
    static readonly BoostInfo Level = new("LEVEL", "BOOST_LEVEL_BONUS");
    static readonly BoostInfo Helmet = new("ITEM", "ITEM_NAME_INFO_helmet");

    readonly TestApplication app = new TestApplication().Start();
    readonly BoostCollection<Trait> traits;
    readonly FormulaContext<BigDouble> level;
    /// <summary>
    /// Formulas read this as the variable n. As it is an Atom, a change makes reactions that depend
    /// on a formula with n run again in the next frame.
    /// </summary>
    readonly Atom<int> n = new(1);

    public BoostTests()
    {
        traits = new BoostCollection<Trait>(app.Lifetime, trait => trait == Trait.Resistance ? BoostOutputType.Percent : BoostOutputType.Value);
        level = new FormulaContext<BigDouble>(app.Lifetime);
        level.RegisterVariable("n", () => n.Value);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Additive parts are summed, add_percent parts are summed into one factor, and percent and mul
    /// parts multiply one by one: 100 * (1 + 0.1 + 0.1) is 120, but 100 * 1.1 * 1.1 is 121. A
    /// percent trait starts from 1 and gives back what exceeds it: (1 + 0.1) * 1.2 - 1 is 0.32. An
    /// empty formula counts as no boost.
    /// </summary>
    [Theory]
    [InlineData(Trait.Damage, 0)]
    [InlineData(Trait.Damage, 10, "add: '5'", "mul: '2'")]
    [InlineData(Trait.Damage, 0, "mul: '2'")]
    [InlineData(Trait.Damage, 120, "add: '100'", "add_percent: '10'", "add_percent: '10'")]
    [InlineData(Trait.Damage, 121, "add: '100'", "percent: '10'", "percent: '10'")]
    [InlineData(Trait.Damage, 10, "add: '5', mul: '2'")]
    [InlineData(Trait.Damage, 5, "add: '5', mul: ''", "")]
    [InlineData(Trait.Resistance, 0)]
    [InlineData(Trait.Resistance, 0.32, "add: '0.1'", "add_percent: '20'")]
    [InlineData(Trait.Resistance, 0.5, "percent: '50'")]
    public void Boosts_of_all_kinds_make_one_value(Trait trait, double value, params string[] boosts)
    {
        foreach (var boost in boosts)
            traits.RegisterBoost(app.Lifetime, trait, Read(boost), level, Level);
        Assert.Equal(value, traits.GetValue(trait));
    }

    [Fact]
    public void A_value_follows_levels_and_equipment()
    {
        var seen = new List<BigDouble>();
        // The reaction runs once at registration, which gives the leading 0, and then once in a
        // frame after changes, so the three registrations below add only one value: 10 * 1 * 2 * 2
        // = 40.
        Reaction.Run(app.Lifetime, () => seen.Add(traits.GetValue(Trait.Damage)));
        var isEquipped = new Atom<bool>(true);
        var (first, second) = (app.Lifetime.CreateNested(), app.Lifetime.CreateNested());
        var helmet = Read("mul: '2'");
        traits.RegisterBoost(app.Lifetime, Trait.Damage, Read("add: '10 * n'"), level, Level);
        traits.RegisterBoost(first.Lifetime, Trait.Damage, helmet, level, Helmet);
        traits.RegisterBoost(second.Lifetime, Trait.Damage, helmet, level, Helmet, new Computed<bool>(second.Lifetime, () => isEquipped.Value));
        app.Host.Frame();

        // With n at 3 the value is 30 * 2 * 2 = 120. Taking off the second helmet leaves 60, and
        // ending the first lifetime leaves 30.
        n.Value = 3;
        app.Host.Frame();
        isEquipped.Value = false;
        app.Host.Frame();
        first.Dispose();
        app.Host.Frame();
        // This lifetime has already ended, so the registration must add nothing. The last value is
        // therefore 30 * 2 = 60 from the second helmet alone, not 120.
        traits.RegisterBoost(first.Lifetime, Trait.Damage, helmet, level, Helmet);
        isEquipped.Value = true;
        app.Host.Frame();
        Assert.Equal([0, 40, 120, 60, 30, 60], seen);
    }

    [Fact]
    public void Whoever_asks_for_any_boost_hears_of_the_first_and_the_last_one_also_while_it_is_switched_off()
    {
        var seen = new List<bool>();
        Reaction.Run(app.Lifetime, () => seen.Add(traits.HasAnyBoost(Trait.Damage)));
        var buff = app.Lifetime.CreateNested();
        // The condition is false throughout, yet HasAnyBoost turns true: it asks whether a boost
        // is registered, not whether it takes effect.
        traits.RegisterBoost(buff.Lifetime, Trait.Damage, Read("add: '5'"), level, Level, new Computed<bool>(buff.Lifetime, () => false));
        app.Host.Frame();
        buff.Dispose();
        app.Host.Frame();
        Assert.Equal([false, true, false], seen);
    }

    [Fact]
    public void The_details_name_the_source_of_each_part_and_leave_out_what_changes_nothing()
    {
        traits.RegisterAdditiveValue(app.Lifetime, Trait.Damage, 0, Level);
        traits.RegisterAdditiveValue(app.Lifetime, Trait.Damage, 100, Level);
        // With n at 1 the additive part is 0 and the factor is 1, so neither changes the value and
        // both stay out of the details until the property below is switched on.
        traits.RegisterBoost(app.Lifetime, Trait.Damage, Read("add: 'n - 1', mul: '1', percent: '10', add_percent: '20'"), level, Helmet);
        traits.RegisterBoost(app.Lifetime, Trait.Damage, BoostType.Multiplicative, () => n.Value * 2, Level);
        Assert.Equal(["Additive 100 LEVEL", "MultiplicativePercent 0.1 ITEM", "AdditivePercent 0.2 ITEM", "Multiplicative 2 LEVEL"], Details());

        app.Execute(new SetBoolGamePropertyCommand(AppGameProperties.Booleans.ShowNothingBoostsInDetails, true));
        Assert.Equal(["Additive 100 LEVEL", "Additive 0 ITEM", "Multiplicative 1 ITEM"], Details().Take(3));
        // 100 * 1.1 * 1.2 * 2 = 264; showing the idle parts does not alter the value.
        Assert.Equal(264, traits.GetValue(Trait.Damage));
    }

    [Fact]
    public void A_boost_for_some_targets_counts_only_against_them()
    {
        // BASE has no entry, so its tags are null and its boost counts against any target. The
        // ITEM list holds BoostTag.None, which lets its 100 count for a null tag as well: 1 + 100
        // = 101.
        var tags = new Dictionary<string, List<BoostTag>> { ["LEVEL"] = [new("tank"), new("robot")], ["ITEM"] = [new("robot"), BoostTag.None] };
        var tagged = new TaggedBoostCollection<Trait>(traits, info => tags.GetValueOrDefault(info.Category));
        traits.RegisterAdditiveValue(app.Lifetime, Trait.Damage, 1, new BoostInfo("BASE", ""));
        traits.RegisterAdditiveValue(app.Lifetime, Trait.Damage, 10, Level);
        traits.RegisterAdditiveValue(app.Lifetime, Trait.Damage, 100, Helmet);

        Assert.Equal([11, 111, 1, 101], new[] { "tank", "robot", "dog", null }.Select(tag => tagged.Get(Trait.Damage, new BoostTag(tag))));
        // The trailing space comes from BoostTag.None, which is listed third with an empty text;
        // robot appears once although two sources carry it.
        Assert.Equal("tank robot ", string.Join(' ', tagged.EnumerateAllTags(Trait.Damage)));
        Assert.Equal(2, tagged.CreateDetails(Trait.Damage, new BoostTag("tank")).EnumerateAll().Count());
        Assert.Equal(111, traits.GetValue(Trait.Damage));
    }

    [Fact]
    public void What_a_table_leaves_out_is_no_boost_but_a_missing_context_is_a_fault()
    {
        traits.RegisterBoost(app.Lifetime, Trait.Damage, null, level, Level);
        Assert.Empty(app.Errors);
        traits.RegisterBoost(app.Lifetime, Trait.Damage, Read("add: '1'"), null, Level);
        Assert.Equal(["Context is null for Damage"], app.Errors);
        Assert.False(traits.HasAnyBoost(Trait.Damage));
    }

    /// <summary>
    /// Precedence is add, mul, percent, add_percent, whatever the order in the text: the third row
    /// names add_percent first and still shows percent.
    /// </summary>
    [Theory]
    [InlineData("add: '5', mul: '2'", BoostType.Additive, false, "5")]
    [InlineData("mul: '2', percent: '3'", BoostType.Multiplicative, false, "2")]
    [InlineData("add_percent: '4', percent: '3'", BoostType.MultiplicativePercent, true, "3")]
    [InlineData("add_percent: '4'", BoostType.AdditivePercent, true, "4")]
    public void Where_only_one_formula_can_be_shown_the_first_kind_stands_for_the_boost(string text, BoostType type, bool isPercent, string formula)
    {
        var boost = Read(text);
        Assert.Equal((type, isPercent, formula), (boost.BoostType, boost.IsPercentBoost, boost.Formula!.Expression));
    }

    /// <summary>
    /// Single quotes spare the test data its escapes: add: '5' becomes {add: "5"}, and an empty
    /// text becomes {}, a boost without formulas.
    /// </summary>
    static BigDoubleBoostDef Read(string boost) => DirtyDataParser.Parse<BigDoubleBoostDef>($"{{{boost.Replace('\'', '"')}}}");

    IEnumerable<string> Details() =>
        traits.CreateDetails(Trait.Damage).EnumerateAll().Select(item => $"{item.Type} {BigString.ToString(item.Value)} {item.Info.Category}");

    public enum Trait
    {
        Damage,
        Resistance,
    }
}
