namespace Driftrow.Engine.Web;

public enum Reachability
{
    NotReachable = 0,

    /// <summary>Reachable through a network that may be metered.</summary>
    Mobile = 1,
    LocalNetwork = 2,
}
