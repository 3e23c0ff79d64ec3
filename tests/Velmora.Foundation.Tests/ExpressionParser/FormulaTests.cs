/*
 * Checks the formula language for big numbers, whole numbers, protected whole numbers, floats,
 * predicates and lists. The constructor parses the text and throws a `FormulaException` if it
 * cannot be understood; `Calc` then computes it against a context that supplies the variables. The
 * number type decides the arithmetic, so the same text can give different results.
 */
using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.ExpressionParser;

public class FormulaTests
{
    /// <summary>
    /// Powers group from the right (2 ^ 9 = 512), division and subtraction from the left (2 - 3 - 2
    /// = -3), and a leading minus binds tighter than a power. AND and OR can return an operand
    /// itself, such as 5 or 7, not just 1. LOG takes base 10 unless told otherwise, ROUND(2.5) is
    /// 2, and dividing by zero gives 0.
    /// </summary>
    [Theory]
    [InlineData("2 + 3 * 4", "14")]
    [InlineData("20 / 2 / 5 - 3 - 2", "-3")]
    [InlineData("2 ^ 3 ^ 2", "512")]
    [InlineData("-2 ^ 2", "4")]
    [InlineData("2 ^ -1", "0.5")]
    [InlineData("(1 < 2) + 1", "2")]
    [InlineData("1 + 1 = 2 AND 3 >= 4", "0")]
    [InlineData("1 != 1 OR 2 > 1", "1")]
    [InlineData("TRUE AND 5", "5")]
    [InlineData("0 OR 7", "7")]
    [InlineData("NOT(0) + NOT(FALSE)", "2")]
    [InlineData("MAX(3)", "3")]
    [InlineData("MAX(1, 5, 2) - MIN(4, 2, 3)", "3")]
    [InlineData("LOG(100) + LOG(8, 2)", "5")]
    [InlineData("ROUND(2.5) + FLOOR(2.9) + CEILING(.5)", "5")]
    [InlineData("17 % 5", "2")]
    [InlineData("1/0", "0")]
    [InlineData("100*1.15^n", "9.51488483538E+608")]
    public void A_formula_over_big_numbers_is_computed(string text, string expected)
    {
        var context = new FormulaContext<BigDouble>(Lifetime.Eternal);
        // With n at 10,000 the last case is far beyond the range of a double, which ends near
        // 1.8E+308.
        context.RegisterVariable("n", () => 10_000);
        Assert.Equal(BigDouble.Parse(expected), new FormulaBigDouble(text).Calc(context));
    }

    /// <summary>
    /// Division by zero gives 0, a remainder by zero gives the left side, and overflow wraps
    /// around. LOG(999999999) must be 8, although a float would round the logarithm up to 9.
    /// LOG(1000, 10) and LOG(243, 3) must be 3 and 5, although double logarithms can land just
    /// below and be cut to 2 and 4.
    /// </summary>
    [Theory]
    [InlineData("7 / 2", 3)]
    [InlineData("7 / 0", 0)]
    [InlineData("7 % 0", 7)]
    [InlineData("-7 % 4", -3)]
    [InlineData("2147483647 + 1", int.MinValue)]
    [InlineData("LOG(999)", 2)]
    [InlineData("LOG(999999999)", 8)]
    [InlineData("LOG(1000, 10) + LOG(243, 3)", 8)]
    [InlineData("2.0 * 3.", 6)]
    [InlineData("2 ^ -1", 0)]
    [InlineData("MAX(-(2), 1 < 2, ROUND(4))", 4)]
    public void A_formula_over_whole_numbers_cuts_fractions_off(string text, int expected)
    {
        Assert.Equal(expected, new FormulaInt(text).Calc(new FormulaContext<int>(Lifetime.Eternal)));
        // The protected type must give the same results, wrapping included.
        Assert.Equal<int>(expected, new FormulaProtectedInt(text).Calc(new FormulaContext<ProtectedInt>(Lifetime.Eternal)));
    }

    /// <summary>
    /// Equality must give 1 here although 0.1, 0.2 and 0.3 have no exact binary form.
    /// </summary>
    [Theory]
    [InlineData("0.1 + 0.2 = 0.3", 1)]
    [InlineData("7.5 % 2", 1.5f)]
    [InlineData("1 / 4", 0.25f)]
    public void A_formula_over_fractions_overlooks_rounding(string text, float expected) =>
        Assert.Equal(expected, new FormulaFloat(text).Calc(new FormulaContext<float>(Lifetime.Eternal)));

    /// <summary>
    /// Comparisons do not chain, a second sign needs parentheses, names are case-sensitive, and a
    /// word operator must not run into a name, so "ORn" is no OR. A whole-number formula also
    /// refuses a fractional exponent.
    /// </summary>
    [Theory]
    [InlineData("1 < 2 < 3", "Unexpected '<'")]
    [InlineData("1 = 1 = 1", "Unexpected '='")]
    [InlineData("1,5", "Unexpected ','")]
    [InlineData("1e3", "Unexpected 'e'")]
    [InlineData("--2", "Unexpected '-'")]
    [InlineData("5 ORn", "Unexpected 'O'")]
    [InlineData("2 +", "A value is missing")]
    [InlineData("(2 + 3", "')' is missing")]
    [InlineData("round(2)", "Unknown name 'round'")]
    [InlineData("IF(1, 2)", "Wrong parameters count")]
    [InlineData("NOT(1, 2)", "Wrong parameters count")]
    [InlineData("2 ^ 0.5", "'0.5' is no number")]
    [InlineData("1 + .", "'.' is no number")]
    public void A_text_that_cannot_be_understood_is_refused_when_it_is_loaded(string text, string reason)
    {
        // No context is involved, so a bad text fails on loading. The message carries the whole
        // text as well as the reason, which helps to find it among many.
        var exception = Assert.Throws<FormulaException>(() => new FormulaInt(text));
        Assert.Contains(reason, exception.Message);
        Assert.Contains(text, exception.Message);
    }

    /// <summary>
    /// Not only parentheses nest: a chain of 50,000 additions or powers is refused too. It must end
    /// in an exception, since a stack overflow would end the process.
    /// </summary>
    [Theory]
    [InlineData("(", ")")]
    [InlineData("1 + ", "")]
    [InlineData("1 ^ ", "")]
    public void A_formula_that_is_too_deep_for_the_stack_is_refused(string before, string after) =>
        Assert.Throws<FormulaException>(() => new FormulaInt(string.Concat(Enumerable.Repeat(before, 50_000)) + 1 + string.Concat(Enumerable.Repeat(after, 50_000))));

    [Fact]
    public void Only_the_chosen_value_of_an_if_is_computed()
    {
        var level = 0;
        var context = new FormulaContext<int>(Lifetime.Eternal);
        context.RegisterVariable("n", () => level);
        context.RegisterVariable("never", () => throw new InvalidOperationException());
        // IF takes pairs of condition and value, then a final value for when no condition holds.
        // `never` throws when read, so the results also prove that branches not chosen are left
        // alone.
        var formula = new FormulaInt("IF(n < 5, 1, n < 10, 2, n < 20, 3, never)");
        var results = new List<int>();
        foreach (var next in new[] { 0, 7, 12 })
        {
            level = next;
            results.Add(formula.Calc(context));
        }
        Assert.Equal([1, 2, 3], results);
    }

    [Fact]
    public void A_condition_follows_its_variables()
    {
        var health = 10;
        var context = new FormulaContext<int>(Lifetime.Eternal);
        context.RegisterVariable("health", () => health);
        var wounded = new FormulaPredicate("health <= 5");
        Assert.False(wounded.Calc(context));
        health = 5;
        Assert.True(wounded.Calc(context));
    }

    [Fact]
    public void A_missing_text_fails_when_it_is_computed()
    {
        // Creating a formula without text is allowed; `IsValid` tells, and only `Calc` throws.
        var formula = new FormulaInt();
        Assert.False(formula.IsValid);
        Assert.Throws<InvalidOperationException>(() => formula.Calc(new FormulaContext<int>(Lifetime.Eternal)));
    }

    [Fact]
    public void A_list_gives_every_level_its_value_and_repeats_the_last_formula()
    {
        var costs = new FormulaIntList("10", "20 * n");
        // `n` is the index. Index 0 uses "10", 1 and 2 give 20 and 40, and index 5, past the end,
        // repeats the last formula: 20 * 5 = 100.
        Assert.Equal([100, 10, 20, 40], new[] { costs[5], costs[0], costs[1], costs[2] });
        Assert.Throws<ArgumentOutOfRangeException>(() => costs[-1]);
        Assert.Throws<InvalidOperationException>(() => new FormulaIntList()[0]);
        // A list formula knows `n` but not `level`, and the unknown name is refused on
        // construction.
        Assert.Throws<FormulaException>(() => new FormulaBigDoubleList("level * 2"));
    }
}
