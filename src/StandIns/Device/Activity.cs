using Driftrow.StandIns.Store;

namespace Driftrow.StandIns.Device;

/// <summary>The running app as the phone sees it.</summary>
public sealed class Activity(AppStore store)
{
    public Intent Intent { get; set; } = new("android.intent.action.MAIN", null);

    internal PhoneDisplay? Display { get; set; }

    public Intent GetIntent() => Intent;

    public PhoneDisplay? GetWindowManager() => Display;

    public AppStore GetPackageManager() => store;
}
