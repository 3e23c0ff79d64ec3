namespace Game.Players;

/// <summary>A test that opens a window and keeps pictures. ALBUM names the folder for them.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute() => Skip = Folder == null ? "There may be no screen, unless ALBUM says where its pictures belong." : null;

    public static string? Folder => Environment.GetEnvironmentVariable("ALBUM");
}
