/*
 * Derives JSON patches that each put one null into the SDK's configuration, and checks that the
 * SDK survives them. The test starts one app to read the configuration trees, and NullPatches
 * turns these into patch texts. FaultOf takes each patch through a start and a restart, and Start
 * hands it over as a remote value. Faults are gathered first, so that one run names every patch
 * that fails.
 */
using System.Collections;
using System.Reflection;
using Driftrow.Backend;
using Driftrow.Backend.Creatives;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Norvella;
using Norvella.Utility;

namespace Driftrow.Tests;

public sealed class NullPatchTests
{
    /// <summary>A setting that is taken away may well be complained of, but nothing may stumble over the null itself.</summary>
    [Fact]
    [ExpectsError("")]
    public void Null_for_any_key_leaves_the_sdk_starting_and_able_to_take_the_next_patch()
    {
        using (Start(new HeadlessApp(), ""))
        {
            var patches = ReflectionUtility.GetInheritingTypes(typeof(ConfigNode))
                .Select(static type => ((ConfigNode)ReflectionUtility.CreateInstance(type)!, type))
                .SelectMany(static node => NullPatches(Core.Config.GetDeserializedPropertyTree(node.type, node.Item1.Key)).Select(patch => $"{{\"{node.Item1.Key}\":{patch}}}"))
                .Distinct().ToList();
            // Checks the generator itself: if it found no patches, or did not go down into fields
            // and lists, the loop below would pass without testing much.
            Assert.Contains("""{"logger":{"customCategories":[null]}}""", patches);
            var faults = patches.Select(static patch => FaultOf(patch) is { } fault ? $"{patch}: {fault}" : null).OfType<string>().ToList();
            if (faults.Count > 0) Assert.Fail(string.Join('\n', faults));
        }
    }

    /// <summary>One patch for the value itself, and one for each field and first list element below it.</summary>
    private static IEnumerable<string> NullPatches(object? value) => (value switch
    {
        null or string or ValueType or IDictionary => [],
        IList list => NullPatches(list.Count > 0 ? list[0] : null).Select(static patch => $"[{patch}]"),
        _ => from field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
             where field.DeclaringType != typeof(ConfigNode)
             from patch in NullPatches(field.GetValue(value))
             select $"{{\"{field.Name}\":{patch}}}",
    }).Prepend("null");

    /// <summary>
    /// Returns null if the patch does no harm. The restart brings a patch with the made-up key
    /// "probe", and only if that key turns up in the configuration has the null not blocked what
    /// comes after it.
    /// </summary>
    private static string? FaultOf(string patch)
    {
        // Holds the first null-related message of both starts. The handlers are added before each
        // Start, so that messages from the start itself are caught.
        string? thrown = null;
        var first = new HeadlessApp();
        first.Host.Log.Logged += NoteException;
        Start(first, patch);
        using var second = first.Restart();
        second.Host.Log.Logged += NoteException;
        Start(second, """{"inputConfig":{"probe":"next"}}""");
        if (!Core.IsInitialized) return $"the SDK does not start. {thrown}";
        return Core.Config.GetPropertyTree("inputConfig")?.Properties.ContainsKey("probe") == true ? thrown : "the next patch does not arrive";

        void NoteException(string text, string stackTrace, LogType type) => thrown ??= text.Contains("NullReference") || text.Contains("ArgumentNull") ? text : null;
    }

    private static HeadlessApp Start(HeadlessApp app, string patch)
    {
        // The patch goes in after AppStart.Run has returned the remote values, and before the app
        // runs its first second.
        AppStart.Run(AppOptions.Unattended with { FirstScene = null }).RemoteValues.Values["CORE_CONFIG_DIFF"] = patch;
        // Hundreds of starts would each download the ads' films.
        LocalBackend.Current.Get<CreativesService>().State = ServiceState.Absent;
        _ = Core.IsInitialized;
        app.Run(1);
        return app;
    }
}
