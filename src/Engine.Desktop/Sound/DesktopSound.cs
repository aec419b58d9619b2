using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Driftrow.Engine.Audio;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Sound;

/// <summary>The machine's loudspeakers. Where there are none, the game plays on in silence.</summary>
public sealed unsafe partial class DesktopSound : ISoundDevice
{
    private const int Rate = 48000;

    /// <summary>How far the library turns down a stream that is heard from the middle.</summary>
    private const float MiddleVolume = 0.6875f;

    /// <summary>The library's call carries no owner, and there is one device in a process.</summary>
    private static AudioCallback? feed;

    private AudioStream stream;

    public bool Start(AudioCallback newFeed)
    {
        SilenceComplaints();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return false;
        feed = newFeed;
        stream = Raylib.LoadAudioStream(Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / MiddleVolume);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    public void Stop()
    {
        if (feed == null)
            return;
        feed = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Without a sound card, Linux would fill the terminal with its search for one.</summary>
    private static void SilenceComplaints()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = snd_lib_error_set_handler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Then there is nobody to complain.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<void> handler);

    /// <summary>Runs on the device's own thread, where an exception would end the process.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        stereo.Clear();
        try
        {
            feed?.Invoke(stereo, Rate);
        }
        catch (Exception error)
        {
            feed = null;
            MainThread.Post(() => EngineLog.Exception(error, "The sound stopped"));
        }
    }
}
