/*
 * Times two number formulas and one condition, each built once and then computed 10,000 times a
 * round. The variables are registered in a context as functions, and Calc gets that context on
 * each call. Numbers and conditions have contexts of their own, since the first works on BigDouble
 * and the second on int.
 */
using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Benchmarks;

public sealed class ExpressionParserBenchmarks : IBenchmarks
{
    const int Operations = 10_000;

    public string Area => "Formulas";

    public void Run(Report report)
    {
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal);
        context.RegisterVariable("n", () => 25);
        context.RegisterVariable("health", () => 1000);
        var cost = new FormulaBigDouble("100 * 1.15 ^ n");
        // With health 1000 and n 25 the first branch is taken: MAX(250, 10) + 125 = 375.
        var damage = new FormulaBigDouble("IF(health > 500, MAX(health * 0.25, 10), health / 2) + 5 * n");
        var kept = BigDouble.Zero;
        report.Measure("compute a cost", "200 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                kept = cost.Calc(context);
        });
        report.Measure("compute a damage with conditions", "200 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                kept = damage.Calc(context);
        });

        var conditions = new FormulaContext<int>(Lifetime.Eternal);
        conditions.RegisterVariable("tier_up_available", () => 1);
        var condition = new FormulaPredicate("tier_up_available AND NOT(0)");
        var holds = false;
        report.Measure("check a condition", "50 ns", Operations, () =>
        {
            for (var i = 0; i < Operations; i++)
                holds = condition.Calc(conditions);
        });
        // Reading the captured results after the measurements keeps the stores in the loops in
        // use.
        GC.KeepAlive(kept);
        GC.KeepAlive(holds);
    }
}
