using System.Text;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Reads a text of a view file: plain letters, expressions and choices in braces, and localization keys.</summary>
sealed class TemplateParser
{
    readonly TextCursor cursor;
    readonly ExpressionParser expressions;
    readonly ISet<string>? keys;
    bool isInValues;

    /// <summary>Keys are only looked for, and collected, where there is a set for them.</summary>
    public TemplateParser(string text, TextCompiler names, ISet<string>? keys)
    {
        cursor = new TextCursor(text);
        expressions = new ExpressionParser(cursor, names);
        this.keys = keys;
    }

    public Template Read() => Read(static _ => true);

    Template Read(Func<char, bool> belongs, bool isTrimmed = false)
    {
        var parts = new List<TemplatePart>();
        var literal = new StringBuilder();
        if (isTrimmed)
            cursor.SkipSpaces();
        while (!cursor.IsAtEnd && belongs(cursor.Next))
            if (cursor.Next == '{')
                Add(ReadBraces());
            else if (keys != null && cursor.Next == '#' && (char.IsAsciiLetterUpper(cursor.Second) || cursor.Second == '{'))
                Add(ReadKey(belongs));
            else
                literal.Append(cursor.Read());
        var end = isTrimmed ? literal.ToString().TrimEnd() : literal.ToString();
        if (end.Length > 0)
            parts.Add(new LiteralPart(end));
        return new Template([.. parts]);

        void Add(TemplatePart part)
        {
            if (literal.Length > 0)
                parts.Add(new LiteralPart(literal.ToString()));
            literal.Clear();
            parts.Add(part);
        }
    }

    // {lvl} or {amount:0.0} or {ready ? one text : another}
    TemplatePart ReadBraces()
    {
        cursor.Read();
        var expression = expressions.Read();
        TemplatePart part;
        if (cursor.Take("?"))
        {
            var whenTrue = Read(static character => character is not (':' or '}'), isTrimmed: true);
            var whenFalse = cursor.Take(":") ? Read(static character => character != '}', isTrimmed: true) : new Template();
            part = new ChoicePart(ExpressionParser.Condition(expression), whenTrue, whenFalse);
        }
        else
            part = new ExpressionPart(expression, cursor.Take(":") ? cursor.ReadWhile(static character => character != '}') : "");
        cursor.Expect("}");
        return part;
    }

    // #KEY or #ITEM_{name} or #UNLOCKS_AT|{level}|another value
    LocalizedPart ReadKey(Func<char, bool> belongs)
    {
        cursor.Read();
        var key = Read(static character => TextCursor.IsPartOfName(character) || character == '{');
        keys!.Add(key.FixedText ?? key.Beginning + "*");

        // A key among the values can't have values itself, for it would take those that follow.
        var values = new List<Template>();
        while (!isInValues && cursor.Next == '|' && belongs('|'))
        {
            isInValues = true;
            cursor.Read();
            values.Add(Read(character => belongs(character) && !char.IsWhiteSpace(character) && character is not ('|' or '[')));
            isInValues = false;
        }
        return new LocalizedPart(key, [.. values]);
    }
}
