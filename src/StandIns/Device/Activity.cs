using Driftrow.StandIns.Store;

namespace Driftrow.StandIns.Device;

/// <summary>Simulates the app's activity, which gives access to its intent, the display and the package manager.</summary>
public sealed class Activity(AppStore store)
{
    public Intent Intent { get; set; } = new("android.intent.action.MAIN", null);

    internal PhoneDisplay? Display { get; set; }

    public Intent GetIntent() => Intent;

    public PhoneDisplay? GetWindowManager() => Display;

    public AppStore GetPackageManager() => store;
}
