/*
 * Opens the consent dialog over the first scene, on its summary or its details layer. Both pages
 * go through Show, which loads the scene before it puts the dialog up.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.StandIns;
using Driftrow.StandIns.Consent;

namespace Driftrow.Gallery.Pages;

/// <summary>The consent dialog that a new player sees.</summary>
public static class Consent
{
    public static void Question() => Show(ConsentLayer.Summary);

    public static void Choices() => Show(ConsentLayer.Details);

    private static void Show(ConsentLayer layer)
    {
        Scenes.Load(SceneCatalog.First);
        // Every choice starts as not granted.
        var choices = PhoneSettings.Load().consent.templates.ConvertAll(t => new ConsentChoice(t.id, t.name, t.purpose, isGranted: false));
        ConsentView.Show(new ConsentDialog(layer, choices, pausesGame: false));
    }
}
