namespace Driftrow.Engine.Web;

public enum Reachability
{
    NotReachable = 0,

    /// <summary>Through a network that may cost the player money.</summary>
    Mobile = 1,
    LocalNetwork = 2,
}
