using Driftrow.Engine.Native;

namespace Norvella.CrossPromo;

/// <summary>Calls the native web views, and parses and logs their events.</summary>
internal static class WebViewBridge
{
    public const string AssetPathKey = "$asset_path_0$";

    /// <summary>Marks the link of each game on a page that shows several.</summary>
    public const string GameLinkKey = "data-game=";

    /// <param name="view">The class name within the native package.</param>
    /// <param name="method">A static method of that class.</param>
    /// <param name="arguments">The method's arguments.</param>
    public static void Call(string view, string method, params object?[] arguments)
    {
        using var type = NativeBridge.Open($"com.vexmoor.crosspromotion.{view}");
        type.Call(method, arguments);
    }

    public static void Listen(string view, AndroidAdEventReceivedDelegate dispatcher) =>
        Call(view, "SetAdEventListener", new AndroidCallbackHandler(dispatcher));

    /// <summary>Parses an event's data as a Boolean. Anything but "true" (case-insensitive) is false.</summary>
    public static bool ReadBoolean(string? data) => bool.TryParse(data, out var value) && value;

    public static void LogUnknownEvent(string kind, string adId, string eventId, string? data) =>
        Log.Error($"[CP] Unrecognized ad event {eventId} for {kind} with id {adId} and data: {data}.");
}
