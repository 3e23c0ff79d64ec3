/*
 * Picks the reader for a type of value: types in the readers table go through the theme, the rest
 * through ValueReader. ReaderFor serves callers that know the type at compile time, and Read
 * reaches the same readers for a type known only at run time. The theme also supplies the
 * constructor arguments for elements.
 */
using System.Reflection;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.ViewBinding.Documents;

/// <summary>Reads values of view files: those that the theme knows by name, and all others.</summary>
sealed class ThemeValues
{
    readonly Theme theme;
    /// <summary>
    /// The reader under a type T must be a SpanReader&lt;T&gt;, because ReaderFor casts it to that.
    /// </summary>
    readonly Dictionary<Type, Delegate> readers;

    public ThemeValues(Theme theme)
    {
        this.theme = theme;
        readers = new Dictionary<Type, Delegate>
        {
            [typeof(BoxStyle)] = new SpanReader<BoxStyle?>(name => name.IsEmpty ? null : theme.Box(name)),
            [typeof(TextStyle)] = new SpanReader<TextStyle>(theme.Text),
            [typeof(Artwork)] = new SpanReader<Artwork>(name => theme.Pictures.Get(name.ToString())),
            [typeof(Colour)] = new SpanReader<Colour>(ReadColour),
            [typeof(Colour[])] = new SpanReader<Colour[]>(ReadColours),
        };
    }

    public SpanReader<T> ReaderFor<T>() => readers.TryGetValue(typeof(T), out var reader) ? (SpanReader<T>)reader : ValueReader.For<T>();

    public object? Read(Type type, string text)
    {
        var method = GetType().GetMethod(nameof(ReadAs), BindingFlags.NonPublic | BindingFlags.Instance)!.MakeGenericMethod(type);
        // ReadAs takes a string because a span can't be boxed into the argument array. Exceptions
        // stay unwrapped, so callers can catch a FormatException.
        return method.Invoke(this, BindingFlags.DoNotWrapExceptions, null, [text], null);
    }

    /// <summary>What an element of a kind is made with before its attributes are set.</summary>
    public object Default(Type type)
    {
        if (type == typeof(TextStyle))
            return theme.Text("body");
        return type == typeof(PictureBook) ? theme.Pictures : throw new InvalidOperationException($"View files can't make an element that needs a {type.Name}");
    }

    public void CheckPicture(string name)
    {
        // Only the lookup matters, its result is dropped. An empty name is let through as no
        // picture.
        if (name.Length > 0)
            theme.Pictures.Get(name);
    }

    Colour ReadColour(ReadOnlySpan<char> text) => text.StartsWith('#') ? Colour.Parse(text) : theme.Colour(text);

    Colour[] ReadColours(ReadOnlySpan<char> text)
    {
        var colours = new List<Colour>();
        // Words are read one by one, so "#" colours and theme names may be mixed in one list.
        foreach (var word in text.Split(' '))
            colours.Add(ReadColour(text[word]));
        return [.. colours];
    }

    T ReadAs<T>(string text) => ReaderFor<T>()(text);
}
