/*
 * Checks how formulas find their variables through a chain of contexts. A `FormulaContext` asks
 * its own variables, then its resolver, then its parent; the parent may be one of two shared
 * contexts, where the number context also reaches the whole numbers of the other. xUnit creates
 * the class anew for each test, so names registered in one are unknown in the next. Names are
 * looked up in `Calc`, not when the formula is created.
 */
using Engine.Hosting;
using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.ExpressionParser;

public class FormulaContextTests
{
    readonly AppSharedFormulaContext shared = new();
    readonly AppSharedNumberFormulaContext sharedNumbers;

    /// <summary>
    /// The number context is built over `shared`, so a name registered there is visible to
    /// big-number formulas as well.
    /// </summary>
    public FormulaContextTests() => sharedNumbers = new AppSharedNumberFormulaContext(shared);

    [Fact]
    public void A_name_is_looked_up_in_the_context_then_in_its_resolver_then_in_its_parent()
    {
        shared.RegisterVariable("a", () => 1);
        shared.RegisterVariable("b", () => 1);
        shared.RegisterVariable("c", () => 1);
        // `a` is 3 from the context itself, `b` is 2 from the resolver, and `c` is 1 from the
        // parent because the resolver returns null: 300 + 20 + 1 = 321.
        var context = new FormulaContext<int>(Lifetime.Eternal, shared, name => name == "c" ? null : () => 2);
        context.RegisterVariable("a", () => 3);
        Assert.Equal(321, new FormulaInt("100 * a + 10 * b + c").Calc(context));
    }

    [Fact]
    public void A_formula_keeps_the_variable_it_found_first()
    {
        shared.RegisterVariable("power", () => 1);
        var context = new FormulaContext<int>(Lifetime.Eternal, shared);
        var formula = new FormulaInt("power");
        Assert.Equal(1, formula.Calc(context));
        // The old formula is already bound to the shared variable, so this nearer one is found
        // only by a formula computed for the first time afterwards.
        context.RegisterVariable("power", () => 2);
        Assert.Equal(1, formula.Calc(context));
        Assert.Equal(2, new FormulaInt("power").Calc(context));
    }

    [Fact]
    public void A_name_is_registered_once()
    {
        shared.RegisterVariable("n", () => 1);
        var exception = Assert.Throws<InvalidOperationException>(() => shared.RegisterVariable("n", () => 2));
        Assert.Equal("Variable n already registered", exception.Message);
    }

    [Fact]
    public void An_unknown_name_is_refused_where_nothing_is_shared()
    {
        // Without a shared parent nothing can stand in for the missing name, so computing throws
        // instead of counting it as zero.
        var context = new FormulaContext<int>(Lifetime.Eternal);
        var exception = Assert.Throws<FormulaException>(() => new FormulaInt("n + 1").Calc(context));
        Assert.Contains("'n' is not defined", exception.Message);
    }

    [Fact]
    public void Big_numbers_see_the_present_value_of_shared_whole_numbers()
    {
        var feature = 3;
        shared.RegisterGlobalVariableResolver(name => name == "F_x" ? () => feature : null);
        // This resolver answers every name with -1. As `F_x` still gives 3, the resolver
        // registered first wins.
        shared.RegisterGlobalVariableResolver(_ => () => -1);
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal, sharedNumbers);
        var formula = new FormulaBigDouble("F_x + 1");
        Assert.Equal(4, formula.Calc(context));
        // The formula stays bound to the delegate, not to the value it returned, so the next
        // result is 5 + 1.
        feature = 5;
        Assert.Equal(6, formula.Calc(context));
    }

    [Fact]
    public void A_shared_name_that_nobody_knows_counts_as_zero_and_is_logged_at_every_reading_until_it_is_known()
    {
        var logged = new List<string>();
        void Note(LogEntry entry) => logged.Add(entry.Message);
        // `Log.Written` is static and would outlive the test, so the handler is removed again
        // before the messages are compared.
        Log.Written += Note;
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal, sharedNumbers);
        var formula = new FormulaBigDouble("missing + 1");
        Assert.Equal(1, formula.Calc(context));
        Assert.Equal(1, formula.Calc(context));
        // A missing name is not bound, unlike one that was found. It is looked up at each `Calc`,
        // so the same formula now gives 7 + 1 and logs nothing more.
        shared.RegisterGlobalVariableResolver(_ => () => 7);
        Assert.Equal(8, formula.Calc(context));
        Log.Written -= Note;
        Assert.Equal(["[AppSharedFormulaContext] Variable 'missing' not exists", "[AppSharedFormulaContext] Variable 'missing' not exists"], logged);
    }

    [Fact]
    public void Whoever_follows_a_formula_hears_when_its_missing_name_comes()
    {
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal, sharedNumbers);
        var formula = new FormulaBigDouble("whole + big");
        var followed = new Computed<BigDouble>(Lifetime.Eternal, () => formula.Calc(context));
        // Both names are missing and count as 0.
        Assert.Equal(0, followed.Value);

        // Each name goes to a different shared context, and registering in either makes the
        // computed value refresh: 1 + 0, then 1 + 20.
        shared.RegisterVariable("whole", () => 1);
        Assert.Equal(1, followed.Value);
        sharedNumbers.RegisterVariable("big", () => 20);
        Assert.Equal(21, followed.Value);
    }
}
