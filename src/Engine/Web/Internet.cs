namespace Driftrow.Engine.Web;

public static class Internet
{
    /// <summary>Whether the machine has a network at all; a test or tester can set it.</summary>
    public static Reachability Reachability
    {
        get => Client.Reachability;
        set => Client.Reachability = value;
    }

    private static WebService Client => Host.Current.Get<WebService>();
}
