/*
 * Checks that a faulty configuration patch can neither stop the SDK or the game nor stay in force
 * once it is withdrawn. Reflection lists the SDK's configuration keys, and each is paired with
 * JSON of the wrong shape. Start runs the app headlessly with a patch delivered by one of the
 * routes, and Restart carries the stored state into the next start. Each patch also sets a probe
 * value, which tells whether the patch as a whole is in force. Core.Config is shared by the
 * process, so it always shows the app started last.
 */
using System.Collections;
using System.IO;
using System.Net;
using System.Net.Http;
using System.Reflection;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Backend.Creatives;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Web;
using Driftrow.StandIns;
using Norvella;
using Norvella.Serialization.Json;
using Norvella.Utility;
using Norvella.WebConfigurator;

namespace Driftrow.Tests;

public sealed class BadPatchTests
{
    /// <summary>
    /// The first exception that was logged in this test case, or null. It is kept over all
    /// restarts, so a late start still reports an early stumble.
    /// </summary>
    private string? thrown;

    /// <summary>
    /// WebDiff serves the patch from the web address, and RemoteValue hands it over as a remote
    /// value. AlreadyStored writes it to the disk of a running app, so that the next start finds it
    /// there.
    /// </summary>
    public enum Route
    {
        WebDiff,
        RemoteValue,
        AlreadyStored,
    }

    /// <summary>A bad value may well be complained of, but nothing may stumble over it.</summary>
    [Theory]
    [InlineData(Route.WebDiff)]
    [InlineData(Route.RemoteValue)]
    [InlineData(Route.AlreadyStored)]
    [ExpectsError("")]
    public void A_bad_value_for_any_key_leaves_the_game_playable_and_can_be_withdrawn(Route route)
    {
        List<BadValue> values;
        string shipped;
        // The second start: a new patch also removes the empty keys that a start adds for services without a class name.
        using (Start(Start(new HeadlessApp(), route, "{}").Restart(), route, "{}"))
        {
            values = [.. AllBadValues()];
            shipped = Settings();
        }

        // These two make sure that the search through the types really reaches list elements and
        // whole lists; otherwise the test could pass with hardly any values.
        Assert.Contains(values, static v => v.Patch == """{"logger":{"customCategories":{"0":null}}}""");
        Assert.Contains(values, static v => v.Patch == """{"CoreAssets":{"resources":{"20000000":{}}}}""");
        // Scalar settings don't overwrite each other, nor do subtrees of one depth, so one patch holds them all.
        foreach (var group in values.GroupBy(static v => (v.Json, Depth: IsScalar(v.Type) ? 0 : v.Path.Length)))
        {
            // A subtree and a setting inside it would replace each other in one patch, so they are
            // told apart by depth: {"a":[1]} and {"a":{"b":[1]}} go into different groups.
            if (FaultOf(route, PatchOf(group, "good"), shipped) is { } fault)
                Assert.Fail($"{group.Key}: {fault}");
        }
    }

    /// <summary>Most settings do take null, and one that switches a service off would hide the others in a shared patch.</summary>
    [Fact]
    [ExpectsError("")]
    public void Null_for_any_single_key_leaves_the_sdk_starting_and_able_to_take_the_next_patch()
    {
        var app = Start(new HeadlessApp(), Route.WebDiff, "{}");
        // A key can be found more than once, as a setting and as a service key, and each start
        // takes time.
        var nulls = AllBadValues().Where(static v => v.Json == "null").DistinctBy(static v => v.Patch).ToList();
        try
        {
            // Each start runs with the stored patch of the key before, and fetches the next one.
            for (var i = 0; i <= nulls.Count; i++)
            {
                // The last turn is one past the end of the list: its patch holds only the probe
                // and shows that the last null can be replaced as well.
                app = Start(app.Restart(), Route.WebDiff, PatchOf(nulls.Skip(i).Take(1), $"{i}"));
                // From the second turn on, this names both keys in play: the one stored by the
                // start before and the one just fetched.
                var keys = string.Join(" then ", nulls.Skip(i - 1).Take(2).Select(static v => v.Patch));
                Assert.True(Core.IsInitialized && Probe() == $"{i}" && thrown == null, $"{keys}: {thrown}");
            }
        }
        finally
        {
            app.Dispose();
        }
    }

    [Fact]
    [ExpectsError("Could not download asset")]
    public void A_good_patch_outlasts_open_consent_questions()
    {
        var app = Start(new HeadlessApp(), Route.WebDiff, """{"probe":{"value":"good"},"usercentrics":{"forcePopupDisplay":true}}""");
        // The dialog does nothing, so the questions stay unanswered through all four starts. The
        // server now answers with an empty patch, and still the good one must hold.
        for (var i = 0; i < 4; i++)
            app = Start(app.Restart(), Route.WebDiff, "{}", static p => p.Consent.DialogView = static _ => { });
        using (app)
            Assert.Equal("good", Probe());
    }

    [Fact]
    [ExpectsError("Could not download asset")]
    public void A_patch_whose_id_was_lost_in_a_kill_can_be_withdrawn()
    {
        using var first = Start(new HeadlessApp(), Route.RemoteValue, "{}");
        // Read before the patch is applied, since applying it changes the id. Putting the old one
        // back leaves new files beside an old id, as a kill in between would.
        var idBefore = Preferences.GetText(ConfigTools.LastPatchIdKey);
        ConfigTools.ApplyPatch(PatchOf([], "good"), permanent: true);
        // The files are written at once, the preferences up to a second later.
        Preferences.SetText(ConfigTools.LastPatchIdKey, idBefore);

        using var second = Start(first.Restart(), Route.RemoteValue, "{}");
        Assert.Null(Probe());
    }

    private static IEnumerable<BadValue> AllBadValues()
    {
        var settings = ReflectionUtility
            .GetInheritingTypes(typeof(ConfigNode))
            .SelectMany(static type =>
            {
                // An instance is made only to ask it for the key under which the settings of its
                // type stand.
                var key = ((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key;
                return SettingsOf([key], type);
            });
        // Some of the services' keys have no field, and the tree also finds a whole path as one key.
        var services = ReflectionUtility
            .Types.SelectMany(static type => type.GetCustomAttributes<ServiceTypeKeyAttribute>())
            .SelectMany(static key => new[] { key.TypeKey.Split('/'), [key.TypeKey] })
            .Select(static path => (Path: path, Type: typeof(string)));
        // The last part of the path is the setting's own name, by which BadJson recognizes type
        // names.
        return settings
            .Concat(services)
            .SelectMany(static s => BadJson(s.Path[^1], s.Type).Select(json => new BadValue(s.Path, s.Type, json)));
    }

    /// <summary>The setting itself, and each field and first list element below it.</summary>
    private static IEnumerable<(string[] Path, Type Type)> SettingsOf(string[] path, Type type) =>
        (
            type switch
            {
                _ when IsScalar(type) || typeof(IDictionary).IsAssignableFrom(type) => [],
                _ when typeof(IList).IsAssignableFrom(type) => SettingsOf([.. path, "0"], ReflectionUtility.GetArrayTypeElementType(type)),
                _ => type.GetFields(BindingFlags.Public | BindingFlags.Instance)
                    .Where(static field => field.DeclaringType != typeof(ConfigNode))
                    .SelectMany(field => SettingsOf([.. path, field.Name], field.FieldType)),
            }
        ).Prepend((path, type));

    /// <summary>
    /// These are taken as single values, without settings of their own below them.
    /// </summary>
    private static bool IsScalar(Type type) => type == typeof(string) || type.IsValueType;

    /// <summary>
    /// Yields JSON that does not fit the type: null, a number for text or text for anything else, a
    /// list for what is no list, and an object with an unusable inner value. Settings that name
    /// types get wrong names as well.
    /// </summary>
    private static IEnumerable<string> BadJson(string key, Type type)
    {
        yield return "null";
        yield return type == typeof(string) ? "7" : "\"x\"";
        // Patches address list elements by index, so this asks for element 20000000 of a list that
        // is far shorter.
        yield return typeof(IList).IsAssignableFrom(type) ? """{"20000000":{}}""" : "[1]";
        yield return """{"core_InstanceValue":"x"}""";
        var isTypeName = key.EndsWith("Type", StringComparison.Ordinal) || key.EndsWith("TypeName", StringComparison.Ordinal);
        if (type != typeof(string) || !(isTypeName || key == "waterfallsSource"))
            yield break;
        yield return "\"Norvella.Misspelt\"";
        yield return "\"a,b,,c\"";
        yield return "\"Norvella.FilteredLogger.Output.ILoggerOutput\"";
    }

    /// <summary>The bad values beside a good one, which shows that the patch is in force.</summary>
    private static string PatchOf(IEnumerable<BadValue> values, string probe)
    {
        var tree = Json.GetPropertyTreeFromJson($$$"""{"probe":{"value":"{{{probe}}}"}}""");
        foreach (var value in values)
            tree.Update(Json.GetPropertyTreeFromJson(value.Patch));
        return Json.GetJsonFromPropertyTree(tree);
    }

    /// <summary>
    /// Takes one patch through its whole life: delivered, started with again, then withdrawn.
    /// Returns what went wrong, or null if nothing did.
    /// </summary>
    private string? FaultOf(Route route, string patch, string shipped)
    {
        var app = new HeadlessApp();
        try
        {
            Start(app, route, route == Route.AlreadyStored ? "{}" : patch);
            // The app has started with its shipped settings, which Store needs for working out how
            // to undo the patch.
            if (route == Route.AlreadyStored)
                Store(patch);
            // The first start has stored the patch, so this one begins with it. Only one route
            // plays the game, as the settings in force are the same on the others.
            StartAgain(patch, playsGame: route == Route.WebDiff);
            if (!Core.IsInitialized)
                return $"the SDK does not start. {thrown}";
            if (Probe() != "good")
                return "the rest of the patch is not in force";
            // The first of these starts still begins with the stored patch and fetches the empty
            // one; the second has to begin without it.
            StartAgain("{}");
            StartAgain("{}");
            // Even with the settings restored, an exception from any of the starts counts as a
            // fault.
            return Settings() == shipped ? thrown : "the shipped settings are not back";
        }
        finally
        {
            app.Dispose();
        }

        // Replaces the app variable of the method around it, so that the finally block disposes
        // the app started last.
        void StartAgain(string answer, bool playsGame = false)
        {
            app = app.Restart();
            Start(app, route, answer);
            if (!playsGame)
                return;
            Scenes.Load(SceneCatalog.First);
            if (!app.RunUntil(static () => Scenes.Active.Path == SceneCatalog.Game, 10))
                thrown ??= "the game does not load";
            app.Run(1);
        }
    }

    private void NoteException(string text, string stackTrace, LogType type)
    {
        // The ad service reports an ad unit without settings by an exception.
        if (text.Contains("No config found for type"))
            return;
        // Other logged errors are let pass, since complaining of a bad value is allowed. A null
        // reference counts even if it was caught and logged as plain text.
        if (type == LogType.Exception || text.Contains("NullReference") || text.Contains("ArgumentNull"))
            thrown ??= text;
    }

    /// <summary>Leaves a patch as a version that took it unchecked did: stored, and in both caches.</summary>
    private static void Store(string patch)
    {
        // The counter patch is worked out against the settings in force, so this has to run before
        // the patch has any effect.
        var undo = ConfigTools.ThreeWayMerge(Json.GetPropertyTreeFromJson(patch), Core.Config, Core.Config);
        Write(ConfigTools.LastCounterPatchFilename, Json.GetJsonFromPropertyTree(undo));
        Write(ConfigTools.LastPatchFilename, patch);
        Write(ConfigDiffCache.FileName, patch);
        Preferences.SetText(ConfigTools.LastPatchIdKey, ConfigTools.GetChecksum(patch));
        Preferences.SetText("firebaseConfigDiffHandlerCache", patch);

        static void Write(string name, string text) => File.WriteAllText(Path.Combine(AppInfo.PersistentDataPath, name), text);
    }

    /// <summary>
    /// Null means that no patch with a probe is in force.
    /// </summary>
    private static string? Probe() => Core.Config.GetPropertyTree("probe")?.GetProperty("value")?.Value;

    private static string Settings() => Json.GetJsonFromPropertyTree(Core.Config);

    /// <summary>
    /// The order matters: the log is watched before the app starts, and the patch is in place
    /// before the SDK is first touched.
    /// </summary>
    private HeadlessApp Start(HeadlessApp app, Route route, string patch, Action<Phone>? prepare = null)
    {
        app.Host.Log.Logged += NoteException;
        var phone = AppStart.Run(AppOptions.Unattended with { FirstScene = null, Prepare = prepare });
        phone.RemoteValues.Values["CORE_CONFIG_DIFF"] = route == Route.WebDiff ? "" : patch;
        // The routes exclude each other, except that AlreadyStored gets the same patch by both, to
        // match what lies on the disk.
        var webDiff = route == Route.RemoteValue ? "{}" : patch;
        app.Host.Get<WebService>()
            .Serve(
                "https://config.norvella.example/",
                (_, _) => Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(webDiff) })
            );
        // Hundreds of starts would each download the ads' films.
        LocalBackend.Current.Get<CreativesService>().State = ServiceState.Absent;
        // The value is not needed; reading it touches the SDK now that the answers are prepared.
        _ = Core.IsInitialized;
        app.Run(1);
        return app;
    }

    private sealed record BadValue(string[] Path, Type Type, string Json)
    {
        /// <summary>
        /// Wraps the value from the inside out: the path a, b with null gives {"b":null} first and
        /// then {"a":{"b":null}}.
        /// </summary>
        public string Patch => Enumerable.Reverse(Path).Aggregate(Json, static (inner, key) => $"{{\"{key}\":{inner}}}");
    }
}
