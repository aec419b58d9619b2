using Driftrow.Engine;

namespace Driftrow.Tests.Sdk;

/// <summary>
/// What scripted providers of the running app do when asked to load or show: one word a step, such as "Preparing Ready". A number
/// waits for so many seconds, "rewarded" grants the reward, "throw" throws.
/// </summary>
internal sealed class Script
{
    private static readonly PerHost<Script> running = new(() => new Script());

    public static Script Current => running.Value;

    public string Load { get; set; } = "Preparing 0.5 Ready";

    public string Show { get; set; } = "WillShow Showing 5 rewarded Finished";

    /// <summary>When each load began, in seconds since the first.</summary>
    public List<double> Loads { get; } = [];

    public List<string> Happened { get; } = [];
}
