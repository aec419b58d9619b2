using System.Net.Http;
using Driftrow.Engine.Audio;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Web;

namespace Driftrow.Engine;

/// <summary>The platform implementations that a host uses. The defaults make a headless host.</summary>
public sealed record HostPlatform
{
    public ITimeSource Time { get; init; } = new SystemTime();

    public IInputSource Input { get; init; } = new ScriptedInput();

    public IGraphicsDevice Graphics { get; init; } = new NullGraphicsDevice();

    public ISoundDevice Sound { get; init; } = new NullSoundDevice();

    public IWindow Window { get; init; } = new NullWindow();

    public Folders Folders { get; init; } = Folders.Temporary();

    public IPreferenceStore Preferences { get; init; } = new MemoryPreferences();

    /// <summary>The handler for HTTP requests that leave the process. By default the app is offline.</summary>
    public HttpMessageHandler Web { get; init; } = new NoNetwork();

    public AppDetails App { get; init; } = new();

    public IDevice Device { get; init; } = new RecordingDevice();

    /// <summary>The file that receives the log, if one is kept.</summary>
    public LogFile? LogFile { get; init; }
}
