using System.Text;

namespace Engine.Assets;

/// <summary>A file as it is, for whoever reads it.</summary>
public sealed class TextAsset(byte[] bytes)
{
    string? text;

    /// <summary>The file's bytes.</summary>
    public byte[] Bytes => bytes;

    /// <summary>The file's text, without the mark that some editors put before it.</summary>
    public string Text => text ??= Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}
