using Driftrow.Engine;

namespace Driftrow.StandIns;

/// <summary>Runs a native service's reply on a background thread, in a later frame than the call.</summary>
internal static class NativeReply
{
    private const double MinDelaySeconds = 0.001;

    public static void After(double seconds, Action reply) =>
        Background.Run(async () =>
        {
            await Clock.Delay(TimeSpan.FromSeconds(Math.Max(seconds, MinDelaySeconds)));
            reply();
        });
}
