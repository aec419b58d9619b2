using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Controls that the restless player must not press: they quit, wipe or crash the app, change the time scale, or edit scene objects.
/// </summary>
internal static class ForbiddenControls
{
    private static readonly string[] captions = ["Delete everything", "Restart App"];
    private static readonly string[] testerPages = ["Cleanup", "Time", "FirebaseCrashlytics"];
    private static readonly string[] inspectors = ["Inspector", "Basic Inspector"];

    public static bool Contains(UiElement element)
    {
        if (element.Object.GetAllInParents<UiElement>().FirstOrDefault(ScreenText.IsControl) is not { } control)
            return false;
        var pages = control.Object.GetAllInParents<Foldout>().Select(static section => section.Title).ToList();
        return captions.Any(ScreenText.TextOf(control).Contains)
            || pages.Exists(testerPages.Contains)
            || (!IsSectionHeader(control) && pages.Exists(inspectors.Contains));
    }

    private static bool IsSectionHeader(UiElement control) => control.Object.GetInParents<Foldout>()?.Header == control;
}
