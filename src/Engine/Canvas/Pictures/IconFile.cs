using System.Text.Json;

namespace Engine.Canvas.Pictures;

/// <summary>The outlines of ready-made icons, as their package ships them.</summary>
// {"icons": {"cog": {"body": "<path fill=\"currentColor\" d=\"M1 2L3 4Z\"/>"}}}
// The file holds thousands of icons. A reader that skips all others finds the wanted ones several times faster than a document.
static class IconFile
{
    /// <summary>The path data of the icons with these names. Unknown ones are left out.</summary>
    public static Dictionary<string, string> ReadPaths(byte[] json, IReadOnlySet<string> wanted)
    {
        var paths = new Dictionary<string, string>();
        Visit(json, (string name, ref Utf8JsonReader icon) =>
        {
            if (wanted.Contains(name))
                paths[name] = ReadPath(ref icon);
            else
                icon.Skip();
        });
        return paths;
    }

    /// <summary>The names of all icons.</summary>
    public static List<string> ReadNames(byte[] json)
    {
        var names = new List<string>();
        Visit(json, (string name, ref Utf8JsonReader icon) =>
        {
            names.Add(name);
            icon.Skip();
        });
        return names;
    }

    delegate void Visitor(string name, ref Utf8JsonReader icon);

    static void Visit(byte[] json, Visitor visit)
    {
        var reader = new Utf8JsonReader(json);
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var isList = reader.ValueTextEquals("icons");
            reader.Read();
            if (!isList)
            {
                reader.Skip();
                continue;
            }
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var name = reader.GetString()!;
                reader.Read();
                visit(name, ref reader);
            }
        }
    }

    static string ReadPath(ref Utf8JsonReader icon)
    {
        var path = "";
        while (icon.Read() && icon.TokenType == JsonTokenType.PropertyName)
        {
            var isBody = icon.ValueTextEquals("body");
            icon.Read();
            if (isBody)
                path = PathIn(icon.GetString()!);
            else
                icon.Skip();
        }
        return path;
    }

    static string PathIn(string body)
    {
        const string before = " d=\"";
        var start = body.IndexOf(before, StringComparison.Ordinal) + before.Length;
        return body[start..body.IndexOf('"', start)];
    }
}
