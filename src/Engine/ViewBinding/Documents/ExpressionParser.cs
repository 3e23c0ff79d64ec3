/*
 * Parses an expression by recursive descent, with one method per level of binding: "or" is
 * weakest, then "and", "not", comparisons and single values. The cursor is shared with the caller,
 * and reading stops at the first sign that belongs to no level, which the caller has to deal with.
 * Names are resolved while reading, so a function call already adds its behaviour to the
 * blueprint. Text that doesn't fit ends in a FormatException.
 */
using System.Globalization;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Reads what stands between braces: {lvl}, {!locked}, {hp >= 10 and not paused}, {ratio(hp, max_hp)}.</summary>
sealed class ExpressionParser(TextCursor cursor, TextCompiler names)
{
    public Expression Read()
    {
        var first = ReadBoth();
        // The loop groups from the left, and ReadBoth takes whole "and" chains: "a or b and c"
        // becomes a or (b and c). Conditions are demanded only once an operator is there, so a
        // lone {lvl} may be a number.
        while (cursor.TakeWord("or") || cursor.Take("|"))
            first = new EitherExpression(Condition(first), Condition(ReadBoth()));
        return first;
    }

    public static Expression Condition(Expression expression) => expression.IsCondition
        ? expression
        : throw new FormatException($"{expression} stands where something true or false is expected");

    Expression ReadBoth()
    {
        var first = ReadNot();
        while (cursor.TakeWord("and") || cursor.Take("&"))
            first = new BothExpression(Condition(first), Condition(ReadNot()));
        return first;
    }

    /// <summary>
    /// Calls itself, so "not not a" works, and takes a whole comparison: "not hp &gt;= 10" negates
    /// hp &gt;= 10, not hp.
    /// </summary>
    Expression ReadNot() => cursor.TakeWord("not") || cursor.Take("!") ? new NotExpression(Condition(ReadNot())) : ReadComparison();

    Expression ReadComparison()
    {
        // Brackets enclose a whole expression and end this level, so a comparison sign after ")"
        // is left to the caller.
        if (cursor.Take("("))
        {
            var inner = Read();
            cursor.Expect(")");
            return inner;
        }
        var left = ReadValue();
        // Take moves the cursor past the first sign that fits, so in Signs ">=" has to come before
        // ">".
        var sign = Array.Find(ComparisonExpression.Signs, cursor.Take);
        if (sign == null)
            return left;
        var right = ReadValue();
        return left.Example.GetType() == right.Example.GetType() || left.Example.IsNumber && right.Example.IsNumber
            ? new ComparisonExpression(left, sign, right)
            : throw new FormatException($"{left} can't be compared with {right}");
    }

    ValueExpression ReadValue()
    {
        cursor.SkipSpaces();
        if (cursor.Take("'"))
        {
            var text = cursor.ReadWhile(character => character != '\'');
            cursor.Expect("'");
            return new ValueExpression(new ViewVariableString { Fallback = text });
        }
        // Comes before names because IsPartOfName accepts digits too.
        if (char.IsAsciiDigit(cursor.Next) || cursor.Next is '-' or '.')
            return ReadNumber();
        var name = cursor.ReadWhile(TextCursor.IsPartOfName);
        if (name is "true" or "false")
            return new ValueExpression(new ViewVariableBool { Fallback = name == "true" });
        if (name.Length == 0)
            throw new FormatException($"a value is missing{(cursor.IsAtEnd ? "" : $" before '{cursor.Next}'")}");
        return cursor.Take("(") ? names.Call(name, ReadArguments()) : names.Variable(name);
    }

    ValueExpression ReadNumber()
    {
        // A minus is taken anywhere, so "5-3" is one text and no number. "10" becomes an int,
        // "0.5" a float, and "3000000000", too large for an int, a float as well.
        var text = cursor.ReadWhile(static character => char.IsAsciiDigit(character) || character is '-' or '.');
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var whole))
            return new ValueExpression(new ViewVariableInt { Fallback = whole });
        return float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? new ValueExpression(new ViewVariableFloat { Fallback = number })
            : throw new FormatException($"'{text}' is no number");
    }

    List<Expression> ReadArguments()
    {
        var arguments = new List<Expression>();
        // The opening bracket is already taken. An empty list has to be caught here, because Read
        // demands a value.
        if (cursor.Take(")"))
            return arguments;
        do
            arguments.Add(Read());
        while (cursor.Take(","));
        cursor.Expect(")");
        return arguments;
    }
}
