/*
 * Parses one asset's XML on construction and wraps each top-level element for reading.
 */
using System.Xml.Linq;
using Engine.Assets;

namespace Engine.Canvas.Pictures;

/// <summary>One file of pictures.</summary>
sealed class ArtFile(AssetFile file)
{
    readonly XElement root = file.ReadXml();

    /// <summary>
    /// Each enumeration makes new nodes, whose record of attributes asked for starts empty.
    /// </summary>
    public IEnumerable<ArtNode> Nodes => root.Elements().Select(element => new ArtNode(file, element, new Palette(file.Address)));
}
