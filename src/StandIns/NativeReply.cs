using Driftrow.Engine;

namespace Driftrow.StandIns;

/// <summary>How native services answer: from a thread of their own, in a later frame than they were asked.</summary>
internal static class NativeReply
{
    private const double ShortestWait = 0.001;

    public static void After(double seconds, Action answer) =>
        Background.Run(async () =>
        {
            await Clock.Delay(TimeSpan.FromSeconds(Math.Max(seconds, ShortestWait)));
            answer();
        });
}
