using Driftrow.StandIns.Events;

namespace Driftrow.StandIns.Device;

/// <summary>The phone's main thread, as far as an app can hand it an error that nobody caught.</summary>
public sealed class MainLooper
{
    private readonly CrashRecorder crashes;

    internal MainLooper(CrashRecorder crashes) => this.crashes = crashes;

    public MainLooper GetMainLooper() => this;

    public MainLooper GetThread() => this;

    public MainLooper GetUncaughtExceptionHandler() => this;

    public void UncaughtException(object thread, Exception error) => crashes.ReportCrash(error.Message);
}
