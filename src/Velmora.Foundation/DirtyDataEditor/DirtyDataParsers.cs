/*
 * Maps types to the parsers that read them. The static constructor enters the plain values,
 * Register adds types written as quoted texts, and Get creates parsers for enums, lists,
 * dictionaries and record classes when they are first asked for, then keeps them.
 * DirtyDataPropertyDefinition calls Get for the type of its field, so reading one record class can
 * bring in others. Register has to come before the first Get for its type: Get would already have
 * stored a parser, and adding a second one under the same key throws.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using Velmora.Numerics;
using static Velmora.DirtyDataEditor.DirtyDataPrimitivesParsers;

namespace Velmora.DirtyDataEditor;

/// <summary>The types that a property of a table can have.</summary>
public static class DirtyDataParsers
{
    static readonly Dictionary<Type, DirtyDataParserBase> parsers = [];

    static DirtyDataParsers()
    {
        Add(typeof(bool), (ref cursor) => ParseBool(ref cursor));
        Add(typeof(int), (ref cursor) => ParseInteger<int>(ref cursor));
        Add(typeof(long), (ref cursor) => ParseInteger<long>(ref cursor));
        Add(typeof(float), (ref cursor) => ParseNumber<float>(ref cursor));
        Add(typeof(double), (ref cursor) => ParseNumber<double>(ref cursor));
        Add(typeof(string), (ref cursor) => ParseString(ref cursor));

        // A declared default of 5 or 0.5 arrives as a boxed int or double. Convert takes both,
        // while a direct unboxing cast would accept just one of them.
        Add(typeof(BigDouble), (ref cursor) => ParseBigDouble(ref cursor), value => (BigDouble)Convert.ToDouble(value));
        Add(typeof(ProtectedBigDouble), (ref cursor) => (ProtectedBigDouble)ParseBigDouble(ref cursor), value => (ProtectedBigDouble)Convert.ToDouble(value));
        Add(typeof(FixedDouble), (ref cursor) => (FixedDouble)ParseDecimal(ref cursor), value => (FixedDouble)Convert.ToDecimal(value));
        // This cast unboxes, so the declared default must be an int constant; a boxed long or
        // double throws here.
        Add(typeof(ProtectedInt), (ref cursor) => (ProtectedInt)ParseInteger<int>(ref cursor), value => (ProtectedInt)(int)value);
        Add(typeof(GameTime), (ref cursor) => ParseGameTime(ref cursor));
        Add(typeof(BoostTag), (ref cursor) => new BoostTag(ParseString(ref cursor)), value => new BoostTag((string)value));

        // The initializer runs after ParseString, so the place is the line on which the text ends.
        // The formula lists below get no place.
        Add(typeof(FormulaInt), (ref cursor) => new FormulaInt(ParseString(ref cursor)) { Place = PlaceOf(cursor) });
        Add(typeof(FormulaFloat), (ref cursor) => new FormulaFloat(ParseString(ref cursor)) { Place = PlaceOf(cursor) });
        Add(typeof(FormulaBigDouble), (ref cursor) => new FormulaBigDouble(ParseString(ref cursor)) { Place = PlaceOf(cursor) });
        Add(typeof(FormulaPredicate), (ref cursor) => new FormulaPredicate(ParseString(ref cursor)) { Place = PlaceOf(cursor) });
        Add(typeof(FormulaIntList), (ref cursor) => new FormulaIntList(ParseTexts(ref cursor)));
        Add(typeof(FormulaFloatList), (ref cursor) => new FormulaFloatList(ParseTexts(ref cursor)));
        Add(typeof(FormulaBigDoubleList), (ref cursor) => new FormulaBigDoubleList(ParseTexts(ref cursor)));
    }

    /// <summary>Makes the readers of all plain values, unless they are there.</summary>
    public static void Initialize() => RuntimeHelpers.RunClassConstructor(typeof(DirtyDataParsers).TypeHandle);

    /// <summary>Adds a type that tables write as a quoted text. A default may be declared as such a text too.</summary>
    public static void Register<T>(Func<string, T> parse) where T : notnull =>
        parsers.Add(typeof(T), new ValueParser(typeof(T), (ref cursor) => parse(ParseString(ref cursor)), value => parse((string)value)));

    /// <summary>What reads values of a type. A type that is none of the known ones is taken for a record class.</summary>
    internal static DirtyDataParserBase Get(Type type)
    {
        // The new parser is stored only after Create returns. A parser whose constructor asked for
        // its own type would therefore recurse without end; DictParser avoids this by asking for
        // its element parser while it reads.
        if (!parsers.TryGetValue(type, out var parser))
            parsers[type] = parser = Create(type);
        return parser;
    }

    static DirtyDataParserBase Create(Type type)
    {
        if (type.IsEnum)
            return new EnumParser(type);
        // A nullable type shares the parser of its plain type, since a boxed int can be set on an
        // int? field as it is. The word null is no value for an int? either: the integer parser
        // refuses it.
        if (Nullable.GetUnderlyingType(type) is { } plainType)
            return Get(plainType);
        if (IsGeneric(type, typeof(List<>)))
            return new ListParser(type);
        // Only text keys are handled; a dictionary with another key type falls through to the
        // record parser.
        if (IsGeneric(type, typeof(Dictionary<,>)) && type.GetGenericArguments()[0] == typeof(string))
            return new DictParser(type);
        return new RecordParser(type);
    }

    static bool IsGeneric(Type type, Type definition) => type.IsGenericType && type.GetGenericTypeDefinition() == definition;

    static void Add(Type type, ValueReader read, Func<object, object>? cast = null) => parsers[type] = new ValueParser(type, read, cast);

    /// <summary>
    /// Null stands for a text that comes from no file, so that a formula carries no misleading
    /// place.
    /// </summary>
    static string? PlaceOf(in DirtyDataStringBuffer cursor) => cursor.Path == "" ? null : DirtyDataError.PlaceOf(cursor.Path, cursor.Line);

    // Quoted numbers may lie far beyond the range of a double.
    static BigDouble ParseBigDouble(ref DirtyDataStringBuffer cursor) =>
        cursor.Next == '"' ? BigDouble.Parse(ParseString(ref cursor)) : ParseNumber<double>(ref cursor);

    /// <summary>
    /// The two forms follow different rules: quoted "1,000" gives 1000 and quoted "1E-3" fails,
    /// while unquoted 1E-3 is read and an unquoted number ends at the comma.
    /// </summary>
    static decimal ParseDecimal(ref DirtyDataStringBuffer cursor) =>
        cursor.Next == '"' ? decimal.Parse(ParseString(ref cursor), CultureInfo.InvariantCulture) : ParseNumber<decimal>(ref cursor);

    static GameTime ParseGameTime(ref DirtyDataStringBuffer cursor) =>
        GameTime.TryParse(ParseString(ref cursor), out var time) ? time : throw new DirtyDataParseException("Failed to parse GameTime");

    // A list of one text may be written as the text alone.
    static List<string> ParseTexts(ref DirtyDataStringBuffer cursor) =>
        cursor.Next == '[' ? (List<string>)Get(typeof(List<string>)).ParseValue(ref cursor) : [ParseString(ref cursor)];
}
