using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.CrossPromo;

/// <summary>
/// Times the attempts of one request. Attempts come in 30 s cycles with exponential backoff, and cycles repeat indefinitely while only the
/// connection fails. A server error extends its cycle to 30 minutes and makes it the last one.
/// </summary>
internal sealed class RetrySchedule(string logPrefix, Func<bool> isCancelled)
{
    private const float ServerErrorWindow = 1800;
    private const float CoolOffDelay = 30;
    private const float FirstRetryDelay = 0.5f;

    private float retryTimeWindow = 30;
    private bool nonConnectivityFailureEncountered;
    private double? cycleStart;

    /// <summary>The number of the attempt within its cycle, from 1.</summary>
    public int Attempt { get; private set; }

    /// <summary>The delay in seconds before the next attempt.</summary>
    public float RetryDelay { get; private set; }

    public bool WasCancelled { get; private set; }

    public void RecordServerError() => nonConnectivityFailureEncountered = true;

    /// <summary>Waits until the next attempt is due; the first one is due at once.</summary>
    /// <returns>False when the request is given up.</returns>
    public async Task<bool> NextAttempt()
    {
        if (cycleStart == null)
            return BeginCycle();
        await Clock.Delay(TimeSpan.FromSeconds(RetryDelay));
        RetryDelay *= 2;
        if (Clock.Realtime - cycleStart < retryTimeWindow)
        {
            if (nonConnectivityFailureEncountered)
                retryTimeWindow = ServerErrorWindow;
            Attempt++;
            return true;
        }

        var failure = $"{logPrefix} Could not retrieve data from the server after {Attempt} attempts.";
        if (nonConnectivityFailureEncountered)
        {
            Log.Error($"{failure} No further attempts will be made.");
            return false;
        }

        Log.Info($"{failure} Waiting {CoolOffDelay} seconds to try again.");
        await Clock.Delay(TimeSpan.FromSeconds(CoolOffDelay));
        return BeginCycle();
    }

    private bool BeginCycle()
    {
        cycleStart = Clock.Realtime;
        RetryDelay = FirstRetryDelay;
        Attempt = 1;
        WasCancelled = isCancelled();
        return !WasCancelled;
    }
}
