namespace Driftrow.Engine.Web;

public static class Internet
{
    /// <summary>Whether the machine has a network at all.</summary>
    public static Reachability Reachability => Client.GetReachability();

    private static WebService Client => Host.Current.Get<WebService>();

    /// <summary>Takes <see cref="Reachability"/> from this source in place of the machine's network interfaces.</summary>
    public static void UseReachability(Func<Reachability> source) => Client.GetReachability = source;
}
