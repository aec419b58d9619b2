/*
 * Finds the page classes by reflection, splits them by the configured visibility, and builds the
 * visible ones. AddPage creates and initializes each page in its own try block, so one broken page
 * is logged and left out while the others still appear. CreateToolInstances then sorts the
 * survivors by name, publishes them in toolFoldouts and logs the time taken.
 */
using System.Reflection;

namespace Norvella.TesterGUI;

public sealed partial class TesterGUIService
{
    /// <summary>The pages in display order; null until the panel is first shown.</summary>
    public List<ITesterGUIFoldout>? toolFoldouts { get; private set; }

    /// <summary>Creates one page for every class that implements the page interface and is not configured as hidden.</summary>
    public List<ITesterGUIFoldout> CreateToolInstances()
    {
        var time = new TimeTracker();
        var types = ReflectionUtility.GetInheritingTypes(typeof(ITesterGUIFoldout), includeAbstract: false).ToList();
        // A lookup returns an empty sequence for a missing key, so either group may be absent.
        var byVisibility = types.ToLookup(ConfigNode.EnabledStatusConfiguration.ShouldDisplayFoldout);
        var pages = new List<(string Name, ITesterGUIFoldout Page)>();
        foreach (var type in byVisibility[true])
            AddPage(type, pages);
        // Assigned after the OnInitialize calls, so during the first run a page still finds
        // toolFoldouts null there.
        toolFoldouts = [.. pages.OrderBy(static entry => entry.Name, StringComparer.InvariantCulture).Select(static entry => entry.Page)];

        var hidden = byVisibility[false].Select(static type => type.Name).ToList();
        if (hidden.Count == 0)
        {
            Log.InfoFormat("[TesterGUI] Generation for {0} foldouts took {1} ms.", types.Count, time.Millis);
        }
        else
        {
            Log.InfoFormat(
                "[TesterGUI] not displaying {0} foldouts set to hidden in ConfigNode: {1}). Generation took {2} ms.",
                hidden.Count,
                string.Join(",  ", hidden) + ",",
                time.Millis
            );
        }

        return toolFoldouts;
    }

    private static void AddPage(Type type, List<(string Name, ITesterGUIFoldout Page)> pages)
    {
        try
        {
            if (ReflectionUtility.CreateInstance(type) is not ITesterGUIFoldout page)
                return;
            (page as IStartOnTesterGUIServiceInitialize)?.OnInitialize();
            // Name is read inside the try block, so a getter that throws costs just this page.
            pages.Add((page.Name, page));
        }
        catch (Exception error)
        {
            // Reflection can wrap a constructor's exception; the inner one names the real cause.
            var cause = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            Log.ErrorFormat("[{0}] Error while  creating foldout of type {1}: {2}.", nameof(TesterGUIService), type, cause.Message);
        }
    }
}
