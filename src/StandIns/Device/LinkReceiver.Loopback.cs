using Driftrow.Engine;

namespace Driftrow.StandIns.Device;

// No link scheme is registered with the desktop, so a sign-in in the browser returns to a loopback address.
public sealed partial class LinkReceiver
{
    private LoopbackListener? loopback;

    /// <summary>Starts listening for links from the browser, replacing any earlier listener.</summary>
    /// <param name="address">A loopback address; port 0 takes any free port.</param>
    /// <returns>The address that links have to begin with.</returns>
    public string StartListening(string address)
    {
        StopListening();
        var mainThread = System.Threading.SynchronizationContext.Current!;
        loopback = new LoopbackListener(new Uri(address).Port, link => mainThread.Post(_ => Open(link), null));
        App.Quitting += StopListening;
        return loopback.Address;
    }

    public void StopListening()
    {
        App.Quitting -= StopListening;
        loopback?.Dispose();
        loopback = null;
    }
}
