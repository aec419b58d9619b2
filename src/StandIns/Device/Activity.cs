namespace Driftrow.StandIns.Device;

/// <summary>The running app as the phone sees it.</summary>
public sealed class Activity
{
    public Intent Intent { get; set; } = new("android.intent.action.MAIN", null);

    public Intent GetIntent() => Intent;
}
