/*
 * Keeps device requests in memory, where a caller can inspect them, instead of passing them to the
 * operating system. Links, Haptics and Notifications reach it through Host.Current when the
 * platform supplies it as its device.
 */
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>An <see cref="IDevice"/> that only records the calls it receives.</summary>
public class RecordingDevice : IDevice
{
    private const int MaxPulses = 100;

    public virtual string ClipboardText { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    /// <summary>Whether there is a program that opens addresses.</summary>
    public bool HasBrowser { get; set; } = true;

    /// <summary>The most recent haptic pulses.</summary>
    public List<HapticKind> Pulses { get; } = [];

    public List<NotificationChannel> Channels { get; } = [];

    public List<Notification> Scheduled { get; } = [];

    public virtual Task Open(Uri address)
    {
        // Returns a failed task instead of throwing and records nothing; Links awaits it, logs a
        // warning and raises Failed.
        if (!HasBrowser)
            return Task.FromException(new InvalidOperationException("There is no browser."));
        Opened.Add(address);
        return Task.CompletedTask;
    }

    public void Pulse(HapticKind kind)
    {
        // Dropping the oldest pulse bounds the list: after 101 calls it holds pulses 2 to 101.
        if (Pulses.Count == MaxPulses)
            Pulses.RemoveAt(0);
        Pulses.Add(kind);
    }

    public void RegisterChannel(NotificationChannel channel)
    {
        // Removing the same id first keeps ids unique, as a repeated registration replaces the
        // channel and moves it to the end.
        Channels.RemoveAll(known => known.Id == channel.Id);
        Channels.Add(channel);
    }

    public void Schedule(Notification notification) => Scheduled.Add(notification);

    /// <summary>
    /// Registered channels stay; only the scheduled notifications go.
    /// </summary>
    public void CancelNotifications() => Scheduled.Clear();
}
