/*
 * Wires a consent dialog to its screen in both directions: the screen's buttons call the dialog,
 * and the dialog's Changed event redraws the screen, so the dialog alone decides which layer is
 * visible.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.StandIns.Consent;

namespace Driftrow;

/// <summary>Shows the phone's consent dialog in the game's style.</summary>
public static class ConsentView
{
    public static void Show(ConsentDialog dialog)
    {
        var screen = ConsentScreen.Build();
        Scenes.KeepAcrossScenes(screen.Object);
        screen.Accepted += dialog.AcceptAll;
        screen.Declined += dialog.DenyAll;
        screen.CustomizeRequested += dialog.ShowDetails;
        screen.ChoicesSaved += dialog.Save;
        screen.BackRequested += dialog.GoBack;
        if (dialog.PausesGame)
            GameClock.Stop(screen);
        dialog.Changed += ShowLayer;
        dialog.Closed += () =>
        {
            // Called even if the game was never stopped for this screen, because PausesGame is
            // read only when the dialog opens.
            GameClock.Resume(screen);
            screen.Hide(() => Scenes.Destroy(screen.Object));
        };
        // Changed only redraws after later changes, so the first layer is drawn here.
        ShowLayer();

        void ShowLayer()
        {
            if (dialog.Layer == ConsentLayer.Summary)
                screen.ShowQuestion();
            else
                screen.ShowChoices(
                    dialog.Choices.Select(c => ConsentScreen.Choice(c.Name, c.Purpose, c.IsGranted, isOn => c.IsGranted = isOn))
                );
        }
    }
}
