using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Driftrow.Engine.Audio;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Sound;

/// <summary>Audio output through Raylib. Without an audio device the game runs silently.</summary>
public sealed unsafe partial class DesktopSound : ISoundDevice
{
    private const int SampleRate = 48000;

    /// <summary>The gain that Raylib's panning applies to a centred stream.</summary>
    private const float CenterPanGain = 0.6875f;

    /// <summary>The source of the samples. Static, because Raylib's callback has no user data and a process has only one device.</summary>
    private static AudioCallback? callback;

    private AudioStream stream;

    public bool Start(AudioCallback newCallback)
    {
        SuppressAlsaErrors();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return false;
        callback = newCallback;
        stream = Raylib.LoadAudioStream(SampleRate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / CenterPanGain);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    public void Stop()
    {
        if (callback == null)
            return;
        callback = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Suppresses ALSA's error messages, which flood the terminal on Linux when there is no sound card.</summary>
    private static void SuppressAlsaErrors()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = snd_lib_error_set_handler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // ALSA is not installed, so there are no messages to suppress.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<void> handler);

    /// <summary>Fills the device's buffer. Runs on the audio thread, where an unhandled exception would end the process.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        stereo.Clear();
        try
        {
            callback?.Invoke(stereo, SampleRate);
        }
        catch (Exception error)
        {
            callback = null;
            MainThread.Post(() => EngineLog.Exception(error, "The sound stopped"));
        }
    }
}
