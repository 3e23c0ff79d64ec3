/*
 * Boots a whole game without a screen, runs a preset's command in it and serializes the resulting
 * user data. Install puts those bytes in place of the player's save, while MakeAll writes one file
 * per preset into a folder that it wraps as an asset store. Both go through Write, which turns
 * file errors into a failed start.
 */
using System.Buffers;
using Engine.Assets;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Presets;
using Velmora;
using Velmora.UserData;

namespace Game;

/// <summary>Saved games for testers. Each is made anew whenever it is wanted, by a game without a window, so it always fits the tables and the code.</summary>
public static class PreparedGames
{
    const string Label = "UserDataPresets";

    public static IEnumerable<string> Names => GamePreset.All.Select(static preset => preset.Name);

    /// <summary>Replaces the saved game with a prepared one.</summary>
    public static void Install(string name, DataFolder data) =>
        Write(() => new SaveFiles(data.File(SaveFiles.FolderName)).Replace(Make(GamePreset.All.Single(preset => preset.Name == name), data)));

    /// <summary>Makes all of them, for the list from which a tester chooses.</summary>
    public static AssetStore MakeAll(DataFolder data)
    {
        var store = data.File("presets");
        // Each file is the preset's name with ".bytes", inside a folder named by Label under the
        // store's root.
        Write(() =>
        {
            var folder = Directory.CreateDirectory(Path.Combine(store, Label)).FullName;
            foreach (var preset in GamePreset.All)
                File.WriteAllBytes(Path.Combine(folder, preset.Name + ".bytes"), Make(preset, data));
        });
        return new AssetStore(store);
    }

    /// <summary>
    /// Works in the folder "preparing" within the given data folder, so the player's own save is
    /// not touched while the preset is made.
    /// </summary>
    static byte[] Make(GamePreset preset, DataFolder near)
    {
        using var data = DataFolder.Open(near.File("preparing"));
        // Saves left there by an earlier run would otherwise be loaded by the boot and mix with
        // the preset.
        new SaveFiles(data.File(SaveFiles.FolderName)).DeleteAll();
        using var host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size),
            Assets = GameContent.Open(),
            Time = new SteppedTime(),
            IsAttended = false,
            Seed = 1,
        });
        using var boot = GameProgram.CreateBootLoader(host, sdks: null);
        // The boot is not awaited: this loop runs the frames itself until the task completes.
        // Completion may also mean failure, hence the check that follows.
        for (var start = boot.Boot(); !start.IsCompleted;)
            host.Frame();
        if (boot.Failure is { } failure)
            throw new StartFailedException(failure);

        // World.Default and App.Current are static, so this relies on the boot above having
        // finished.
        World.Default.Execute(new PrepareGameCommand(preset));
        var bytes = new ArrayBufferWriter<byte>();
        UdRoot.Serialize(App.Current.UserDataService.Root, bytes);
        return bytes.WrittenSpan.ToArray();
    }

    /// <summary>
    /// Other exceptions pass through unchanged, such as the one Single throws for an unknown preset
    /// name.
    /// </summary>
    static void Write(Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new StartFailedException($"The prepared game can't be written: {exception.Message}");
        }
    }
}
