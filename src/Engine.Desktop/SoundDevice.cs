using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The machine's loudspeaker. A machine without one plays the game in silence.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Opens the device if there is one.</summary>
    public SoundDevice()
    {
        if (OperatingSystem.IsLinux())
            SilenceSystemLibrary();
        RaylibLog.IsQuiet = true;
        Raylib.InitAudioDevice();
        RaylibLog.IsQuiet = false;
        IsOpen = Raylib.IsAudioDeviceReady();
        if (!IsOpen)
            Log.Info("No sound device was found: the game is silent");
    }

    /// <summary>Whether anything can be heard.</summary>
    public bool IsOpen { get; }

    /// <inheritdoc/>
    public void Dispose()
    {
        if (IsOpen)
            Raylib.CloseAudioDevice();
    }

    // Without a sound card the system's own library prints dozens of lines past every log.
    static void SilenceSystemLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }
}
