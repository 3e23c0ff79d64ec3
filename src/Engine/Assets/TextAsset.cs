namespace Engine.Assets;

/// <summary>A file as it is, for whoever reads it.</summary>
public sealed class TextAsset(byte[] bytes)
{
    string? text;

    /// <summary>The file's bytes.</summary>
    public byte[] Bytes => bytes;

    /// <summary>The file's text.</summary>
    public string Text => text ??= new StreamReader(new MemoryStream(bytes)).ReadToEnd();
}
