/*
 * Checks how names in formulas get their values. The models put their variables into shared
 * contexts, and a formula finds them through a FormulaContext laid over the number context. No
 * game is started, so each test builds just the models it needs.
 */
using Engine.Reactive;
using Game.Domain.Definitions;
using Game.Domain.Properties;
using Velmora.Collections;
using Velmora.ExpressionParser;
using Velmora.GameProperties;
using Velmora.Numerics;
using Velmora.UserData;

namespace Game.Domain.Tests.Properties;

public class FormulaVariableTests
{
    readonly AppSharedFormulaContext formulas = new();
    readonly AppSharedNumberFormulaContext numberFormulas;

    /// <summary>
    /// The number context is built over the other one, so both must be the same pair that the
    /// models receive.
    /// </summary>
    public FormulaVariableTests() => numberFormulas = new AppSharedNumberFormulaContext(formulas);

    [Fact]
    public void A_formula_follows_a_property_that_was_not_set_when_it_was_first_read()
    {
        var root = UdRoot.Create(place => new UdGamePropertiesData(place));
        // The object itself isn't needed; constructing it is what makes the properties known to
        // the contexts.
        _ = new GamePropertyVariables(Lifetime.Eternal, new GamePropertiesModel(Lifetime.Eternal, root.Value, formulas, numberFormulas), formulas, numberFormulas);
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal, numberFormulas);
        var formula = new FormulaBigDouble("Sound + 10 * HeroLevelUpCount + DamageToUnitsMultiplier");
        // The count is unset and adds 0, so the 2 comes from the defaults of the other two
        // properties.
        Assert.Equal(2, formula.Calc(context));

        using (root.BeginTransactionScope("Count"))
            root.Value.IncrementInt(GameProperties.Ints.HeroLevelUpCount, 4);
        // The same formula and context are used again, so a value kept from the first reading
        // would show: 2 + 10 * 4 = 42.
        Assert.Equal(42, formula.Calc(context));
    }

    [Fact]
    public void Balance_formulas_read_each_other_and_lists_end_with_their_last_value()
    {
        var defs = new LookupCollection<PropertyDef>(
            [
                new() { key = "base_pay", property = new FormulaBigDouble("20") },
                new() { key = "pay", property = new FormulaBigDouble("base_pay * 3") },
                new() { key = "tower", propertyList = [10, 20, 30] },
            ],
            def => def.key);
        var properties = new PropertiesModel(Lifetime.Eternal, defs, numberFormulas);
        properties.Initialize();

        // base_pay is 20, pay is 20 * 3 = 60, and one more makes 61.
        Assert.Equal(61, new FormulaBigDouble("pay + 1").Calc(new FormulaContext<BigDouble>(Lifetime.Eternal, numberFormulas)));
        // Levels count from 0, so level 2 is the third entry, 30. Level 7 lies past the end and
        // gets the last entry, 30 again.
        Assert.Equal([10, 30, 30], new[] { 0, 2, 7 }.Select(level => properties.Get("tower", level)));
    }
}
