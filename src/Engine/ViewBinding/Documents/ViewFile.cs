using System.Xml.Linq;
using Engine.Assets;

namespace Engine.ViewBinding.Documents;

/// A view file as it is written. Others may use it as a part.
sealed record ViewFile(AssetFile File, XElement Root);
