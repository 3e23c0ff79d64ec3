/*
 * Parses a formula by recursive descent and builds nested functions that compute it. Read enters
 * at ReadOr, each level gets its operands from the next tighter one, and ReadFactor leads back to
 * ReadOr for brackets and arguments. The methods share place, the next unread character, and the
 * list of variables, whose order fixes the index by which steps fetch values. An object serves one
 * text, since this state is not reset.
 */
namespace Velmora.ExpressionParser;

/// <summary>Turns the text of a formula into steps. Each method reads one level of binding, from the loosest (OR) to the tightest.</summary>
sealed class ExpressionReader<T>(string text, ExpressionParser<T> numbers)
{
    // Reading and computing are recursive: they go as deep as the formula does, and the stack has an end.
    const int MostParts = 500;

    /// <summary>
    /// Distinct names in order of first use: "a + b * a" gives a, b. Bind fills its array in the
    /// same order.
    /// </summary>
    readonly List<string> variables = [];
    int place;
    int parts;

    public Expression<T> Read()
    {
        var result = ReadOr();
        // The levels stop at the first sign they can't use, so leftovers such as the last bracket
        // of "(1))" are caught here.
        if (SkipBlanks())
            throw Fault($"Unexpected '{text[place]}'");
        return new Expression<T>(text, result, [.. variables]);
    }

    ExpressionStep<T> ReadOr()
    {
        var left = ReadAnd();
        // Gives the deciding operand, not 1: 5 OR 0 is 5, and 0 OR 7 is 7.
        while (TakeWord("OR"))
            left = Combine((a, b) => numbers.IsTrue(a) ? a : b, left, ReadAnd());
        return left;
    }

    ExpressionStep<T> ReadAnd()
    {
        var left = ReadEquality();
        while (TakeWord("AND"))
            left = Combine((a, b) => numbers.IsTrue(a) ? b : a, left, ReadEquality());
        return left;
    }

    ExpressionStep<T> ReadEquality()
    {
        var left = ReadOrder();
        // Takes one comparison, without a loop, so "a = b = c" needs brackets or Read refuses it.
        if (Take("!="))
            return Combine((a, b) => numbers.Truth(!numbers.IsEqual(a, b)), left, ReadOrder());
        if (Take("="))
            return Combine((a, b) => numbers.Truth(numbers.IsEqual(a, b)), left, ReadOrder());
        return left;
    }

    ExpressionStep<T> ReadOrder()
    {
        var left = ReadSum();
        // The longer signs go first; otherwise "<" would match the start of "<=" and leave "="
        // where a value must stand.
        if (Take("<="))
            return Combine((a, b) => numbers.Truth(!numbers.IsLess(b, a)), left, ReadSum());
        if (Take(">="))
            return Combine((a, b) => numbers.Truth(!numbers.IsLess(a, b)), left, ReadSum());
        if (Take("<"))
            return Combine((a, b) => numbers.Truth(numbers.IsLess(a, b)), left, ReadSum());
        if (Take(">"))
            return Combine((a, b) => numbers.Truth(numbers.IsLess(b, a)), left, ReadSum());
        return left;
    }

    ExpressionStep<T> ReadSum()
    {
        var left = ReadProduct();
        // Looping groups from the left: 10 - 3 - 2 is (10 - 3) - 2 = 5.
        while (true)
            if (Take("+"))
                left = Combine(numbers.Add, left, ReadProduct());
            else if (Take("-"))
                left = Combine(numbers.Subtract, left, ReadProduct());
            else
                return left;
    }

    ExpressionStep<T> ReadProduct()
    {
        var left = ReadPower();
        while (true)
            if (Take("*"))
                left = Combine(numbers.Multiply, left, ReadPower());
            else if (Take("/"))
                left = Combine(numbers.Divide, left, ReadPower());
            else if (Take("%"))
                left = Combine(numbers.Remainder, left, ReadPower());
            else
                return left;
    }

    ExpressionStep<T> ReadPower()
    {
        // The minus binds before the power, so -2 ^ 2 is 4. The recursion groups from the right,
        // so 2 ^ 3 ^ 2 is 2 ^ 9 = 512, and lets an exponent have its own minus.
        var left = Take("-") ? Apply(numbers.Negate, ReadFactor()) : ReadFactor();
        return Take("^") ? Combine(numbers.Power, left, ReadPower()) : left;
    }

    ExpressionStep<T> ReadFactor()
    {
        // Counts values and brackets, not depth, because a flat sum nests too: 500 terms make
        // steps 499 deep.
        if (++parts > MostParts)
            throw Fault($"More than {MostParts} values and brackets");
        if (Take("("))
        {
            var inner = ReadOr();
            Expect(")");
            return inner;
        }
        if (!SkipBlanks())
            throw Fault("A value is missing");
        // Must come before the test for names, which accepts digits as well.
        if (char.IsAsciiDigit(text[place]) || text[place] == '.')
            return ReadNumber();
        if (IsPartOfName(text[place]))
            return ReadName();
        throw Fault($"Unexpected '{text[place]}'");
    }

    ExpressionStep<T> ReadNumber()
    {
        var start = place;
        SkipWhile(char.IsAsciiDigit);
        // Takes one point at most: "1.2.3" leaves ".3" for Read to refuse.
        if (place < text.Length && text[place] == '.')
        {
            place++;
            SkipWhile(char.IsAsciiDigit);
        }
        var digits = text[start..place];
        return numbers.TryParse(digits, out var value)
            ? _ => value
            : throw Fault($"'{digits}' is no number that can be used here");
    }

    ExpressionStep<T> ReadName()
    {
        var start = place;
        SkipWhile(IsPartOfName);
        var name = text[start..place];
        // Only a bracket makes a call, so MIN without one is an ordinary variable.
        if (Take("("))
            return ReadCall(name);
        if (name is "TRUE" or "FALSE")
        {
            var truth = numbers.Truth(name == "TRUE");
            return _ => truth;
        }
        if (!variables.Contains(name))
            variables.Add(name);
        var index = variables.IndexOf(name);
        return values => values[index]();
    }

    ExpressionStep<T> ReadCall(string name)
    {
        var arguments = new List<ExpressionStep<T>>();
        do
            arguments.Add(ReadOr());
        while (Take(","));
        Expect(")");

        // An IF with an even count lacks its last value and ends in the fault for wrong counts.
        // MIN and MAX take one argument or more.
        return (name, arguments.Count) switch
        {
            ("IF", >= 3 and var count) when count % 2 == 1 => Choose([.. arguments]),
            ("NOT", 1) => Apply(value => numbers.Truth(!numbers.IsTrue(value)), arguments[0]),
            ("FLOOR", 1) => Apply(numbers.Floor, arguments[0]),
            ("ROUND", 1) => Apply(numbers.Round, arguments[0]),
            ("CEILING", 1) => Apply(numbers.Ceiling, arguments[0]),
            ("LOG", 1) => Apply(numbers.Log10, arguments[0]),
            ("LOG", 2) => Combine(numbers.Log, arguments[0], arguments[1]),
            ("MIN", _) => arguments.Aggregate((left, right) => Combine((a, b) => numbers.IsLess(b, a) ? b : a, left, right)),
            ("MAX", _) => arguments.Aggregate((left, right) => Combine((a, b) => numbers.IsLess(a, b) ? b : a, left, right)),
            ("IF" or "NOT" or "FLOOR" or "ROUND" or "CEILING" or "LOG", _) => throw Fault($"Wrong parameters count for '{name}'"),
            _ => throw Fault($"Unknown name '{name}'"),
        };
    }

    static ExpressionStep<T> Apply(Func<T, T> operation, ExpressionStep<T> value) =>
        variables => operation(value(variables));

    // Both sides are always computed, so whoever watches the result hears of a change in either.
    static ExpressionStep<T> Combine(Func<T, T, T> operation, ExpressionStep<T> left, ExpressionStep<T> right) =>
        variables => operation(left(variables), right(variables));

    // Pairs of a condition and its value, then the value when no condition holds.
    ExpressionStep<T> Choose(ExpressionStep<T>[] arguments) => variables =>
    {
        // Computes no further than the first condition that holds: IF(0, 1, 1, 2, 3) tests
        // arguments 0 and 2, then returns argument 3, which is 2.
        var last = arguments.Length - 1;
        for (var i = 0; i < last; i += 2)
            if (numbers.IsTrue(arguments[i](variables)))
                return arguments[i + 1](variables);
        return arguments[last](variables);
    };

    // False at the end of the text.
    bool SkipBlanks()
    {
        while (place < text.Length && char.IsWhiteSpace(text[place]))
            place++;
        return place < text.Length;
    }

    bool Take(string sign)
    {
        // Even a miss moves place past blanks. The comparison is ordinal, so case counts.
        if (!SkipBlanks() || !text.AsSpan(place).StartsWith(sign))
            return false;
        place += sign.Length;
        return true;
    }

    bool TakeWord(string word)
    {
        var start = place;
        // The word must not run on into a name: in "1 ORB" the OR is given back.
        if (Take(word) && !(place < text.Length && IsPartOfName(text[place])))
            return true;
        place = start;
        return false;
    }

    void Expect(string sign)
    {
        if (!Take(sign))
            throw Fault($"'{sign}' is missing");
    }

    void SkipWhile(Func<char, bool> matches)
    {
        while (place < text.Length && matches(text[place]))
            place++;
    }

    static bool IsPartOfName(char sign) => char.IsLetterOrDigit(sign) || sign == '_';

    /// <summary>
    /// place counts from 0, the reported column from 1.
    /// </summary>
    FormulaException Fault(string what) => new($"{what} in the formula \"{text}\", column {place + 1}");
}
