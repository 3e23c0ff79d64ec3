/*
 * Writes a preferences file, sound, locked or damaged, and checks that reading it gives either its
 * text or the caller's default, without an exception.
 */
using Engine.Hosting;

namespace Engine.Tests.Hosting;

public sealed class PreferencesTests : IDisposable
{
    readonly DataFolder data = DataFolder.Open(Directory.CreateTempSubdirectory().FullName);

    public void Dispose()
    {
        // The folder is released before it is deleted.
        data.Dispose();
        Directory.Delete(data.Path, recursive: true);
    }

    [Theory]
    [InlineData("""{"language":"DE"}""", false, "DE")]
    [InlineData("""{"language":"DE"}""", true, "usual")]
    [InlineData("""{"language":null}""", false, "usual")]
    [InlineData("""{"langu""", false, "usual")]
    public void What_cannot_be_read_has_its_default(string file, bool isLocked, string language)
    {
        var path = data.File("preferences.json");
        File.WriteAllText(path, file);
        // FileShare.None bars other readers while this stream is open, so even a sound file falls
        // back to the default.
        using var other = isLocked ? new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None) : null;
        Assert.Equal(language, new Preferences(data).GetText("language", "usual"));
    }
}
