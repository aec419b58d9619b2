namespace Driftrow.StandIns.Device;

/// <summary>The running app as the phone sees it.</summary>
public sealed class Activity
{
    public Intent Intent { get; set; } = new("android.intent.action.MAIN", null);

    internal PhoneDisplay? Display { get; set; }

    public Intent GetIntent() => Intent;

    public PhoneDisplay? GetWindowManager() => Display;
}
