/*
 * Writes test files below a "content" folder inside a fresh temporary directory, opens asset
 * stores on it and deletes the whole directory on Dispose; With creates missing folders and
 * returns itself for chaining.
 */
using Engine.Assets;

namespace Engine.Tests.Assets;

/// <summary>A content folder that a test fills and that ends with it.</summary>
public sealed class TemporaryContent : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory().FullName;

    string Folder => Path.Combine(root, "content");

    public TemporaryContent With(string path, string text)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public AssetStore Open() => new(Folder);

    public void Dispose() => Directory.Delete(root, recursive: true);
}
