using Driftrow.StandIns.Events;

namespace Driftrow.StandIns.Device;

/// <summary>Simulates the phone's main looper, only as far as needed to report an uncaught exception.</summary>
public sealed class MainLooper
{
    private readonly CrashRecorder crashes;

    internal MainLooper(CrashRecorder crashes) => this.crashes = crashes;

    public MainLooper GetMainLooper() => this;

    public MainLooper GetThread() => this;

    public MainLooper GetUncaughtExceptionHandler() => this;

    public void UncaughtException(object thread, Exception error) => crashes.ReportCrash(error.Message);
}
