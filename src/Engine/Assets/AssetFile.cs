using System.Xml;
using System.Xml.Linq;

namespace Engine.Assets;

/// <summary>An authored file, and how faults in it are named.</summary>
public sealed class AssetFile
{
    readonly string path;

    AssetFile(string folder, string path)
    {
        this.path = path;
        var relative = Path.GetRelativePath(folder, path).Replace('\\', '/');
        Place = $"{Path.GetFileName(Path.TrimEndingDirectorySeparator(folder))}/{relative}";
        Address = relative[..^Path.GetExtension(relative).Length];
        Label = relative[..Math.Max(relative.IndexOf('/'), 0)];
    }

    /// <summary>What the game calls the file.</summary>
    public string Address { get; }

    /// <summary>The top folder in which the file lies.</summary>
    public string Label { get; }

    /// <summary>The file as messages name it, such as "content/scenes/Practice Yard.xml".</summary>
    public string Place { get; }

    /// <summary>The whole file.</summary>
    public byte[] ReadBytes() => File.ReadAllBytes(path);

    /// <summary>The file as an XML document whose elements know their lines.</summary>
    public XElement ReadXml()
    {
        try
        {
            return XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException exception)
        {
            throw new ContentException($"{Place}({exception.LineNumber}): {exception.Message}");
        }
    }

    /// <summary>A fault at an element or attribute of this file.</summary>
    public ContentException Fault(XObject where, string message) => new($"{Place}({((IXmlLineInfo)where).LineNumber}): {message}");

    internal static IEnumerable<AssetFile> AllIn(string folder) =>
        Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true }) // leaves hidden files out
            .Select(path => new AssetFile(folder, path))
            .OrderBy(file => file.Place, StringComparer.Ordinal);
}
