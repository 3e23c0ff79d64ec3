using System.Xml.Linq;
using Engine.Assets;

namespace Engine.ViewBinding.Documents;

/// <summary>A view file as it is written. Others may use it as a part.</summary>
sealed record ViewFile(AssetFile File, XElement Root);
