using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The machine's loudspeaker. A machine without one plays the game in silence.</summary>
public sealed unsafe partial class SoundDevice : IDisposable
{
    const int BitsInSample = 32;
    const int Channels = 2;
    static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    // Static, because the library's callback doesn't say which device it is for.
    static Mixer? mixer;
    static bool hasFailed;

    AudioStream? stream;

    /// <summary>Opens the device if there is one. The system's mixer shows the title.</summary>
    public SoundDevice(string title)
    {
        if (OperatingSystem.IsLinux())
        {
            SilenceSystemLibrary();
            // Otherwise the mixer shows the name of the program's file. Windows finds the title in the program's details.
            _ = SetVariable("PULSE_PROP_application.name", title, replace: false);
        }
        RaylibLog.IsQuiet = true;
        Raylib.InitAudioDevice();
        RaylibLog.IsQuiet = false;
        IsOpen = Raylib.IsAudioDeviceReady();
        if (!IsOpen)
            Log.Info("No sound device was found: the game is silent");
    }

    /// <summary>Whether anything can be heard.</summary>
    public bool IsOpen { get; }

    /// <summary>Lets the player hear a game, whose sounds are made from now on.</summary>
    public void Play(SoundWorld sounds)
    {
        if (!IsOpen)
            return;
        sounds.Bank.Start();
        mixer = sounds.Mixer;
        mixer.Clock = TimeProvider.System;
        var opened = Raylib.LoadAudioStream(SoundClip.Rate, BitsInSample, Channels);
        // The device asks on a thread of its own, so a slow frame never leaves a gap.
        Raylib.SetAudioStreamCallback(opened, &Fill);
        Raylib.PlayAudioStream(opened);
        stream = opened;
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        if (!IsOpen)
            return;
        // The library waits for ever for a sound server that went away while the game ran.
        var closing = new Thread(Close) { IsBackground = true };
        closing.Start();
        closing.Join(LongestClosing);
    }

    void Close()
    {
        if (stream is { } opened)
            Raylib.UnloadAudioStream(opened);
        Raylib.CloseAudioDevice();
        mixer = null;
    }

    // Without a sound card the system's own library prints dozens of lines past every log.
    static void SilenceSystemLibrary()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    // What .NET itself sets stays unseen by other libraries.
    [LibraryImport("libc.so.6", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, [MarshalAs(UnmanagedType.Bool)] bool replace);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* samples, uint frames)
    {
        var sound = new Span<float>(samples, (int)frames * Channels);
        try
        {
            mixer!.Fill(sound);
        }
        catch (Exception exception)
        {
            // Nobody above would catch it, and the whole game would end.
            sound.Clear();
            if (!hasFailed)
                Log.Exception(exception, "A sound failed, and there is silence in its place");
            hasFailed = true;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }
}
