using Driftrow.Engine;

namespace Norvella.TesterGUI;

/// <summary>Runs an action at intervals of real time for as long as its object is shown.</summary>
internal sealed class RepeatedAction : Component
{
    private double next;

    public double Interval { get; set; }

    public Action Action { get; set; } = () => { };

    protected override void OnFrame()
    {
        if (Clock.Realtime < next) return;
        next = Clock.Realtime + Interval;
        Action();
    }
}
