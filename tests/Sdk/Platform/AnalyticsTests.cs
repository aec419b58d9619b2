/*
 * Logs events and user properties through IFirebaseService and compares them with what the phone
 * of a PhoneApp recorded. Events are read after the app has run, and a restarted app shows what
 * outlasts a session.
 */
using Norvella;
using Norvella.Firebase;

namespace Driftrow.Tests.Sdk;

public sealed class AnalyticsTests
{
    [Fact]
    public void Events_keep_their_types_and_some_are_sent_once()
    {
        // Has no using of its own, because Restarted carries on from this app and the result is
        // disposed instead.
        var app = new PhoneApp();
        var analytics = Core.GetService<IFirebaseService>()!;
        app.Run(3);
        analytics.LogEvent(
            "types",
            new Dictionary<string, object?>
            {
                ["a"] = 1,
                ["b"] = 2L,
                ["c"] = 1.5f,
                ["d"] = 2.5,
                ["e"] = true,
                ["f"] = "x",
                ["g"] = null,
                ["h"] = 3m,
            }
        );
        analytics.LogEvent("bare", null);
        analytics.LogEventOnce("once");
        analytics.LogEventOnce("once");
        Assert.Equal(["""types {"a":1,"b":2,"c":1.5,"d":2.5,"e":true,"f":"x","g":null}""", "bare {}", "once {}"], app.Events("analytics"));
        // Seven puts for eight parameters: the decimal "h" is left out, and the null "g" goes
        // through putString, which explains the second one.
        Assert.Equal(
            ["putInt", "putLong", "putFloat", "putDouble", "putBoolean", "putString", "putString"],
            app.Calls.Select(c => c.Method).Where(m => m.StartsWith("put", StringComparison.Ordinal))
        );
        Assert.Equal(analytics.AppInstanceId, app.Phone.Attribution.Setup["customerUserId"]!.AsText);

        using var again = app.Restarted();
        // The service is fetched again after the restart, and "once" stays unsent because the mark
        // outlives the session.
        Core.GetService<IFirebaseService>()!.LogEventOnce("once");
        again.Run(3);
        Assert.Empty(again.Events("analytics"));
    }

    [Fact]
    public void Long_user_properties_are_cut()
    {
        using var app = new PhoneApp();
        var analytics = Core.GetService<IFirebaseService>()!;
        // The limit is 36 characters: 36 pass whole, 37 lose one, and null stays null.
        foreach (var (name, value) in new[] { ("fits", new string('x', 36)), ("long", new string('x', 37)), ("gone", null) })
        {
            analytics.SetUserPropertyString(name, value);
        }

        var kept = app.Phone.Analytics.UserProperties;
        Assert.Equal((36, 36, null), (kept["fits"]!.Length, kept["long"]!.Length, kept["gone"]));
    }
}
