/*
 * Watches the state of the saved game and tells the player when it changes to a problem. Build
 * creates the dialog and sets its label; OnFrame compares Preferences.Problem with the last value
 * seen and calls ShowProblem, which picks the text and opens the dialog.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Interface;

/// <summary>The dialog that reports a damaged or unwritable saved game.</summary>
public sealed class SavedGameNotice : UIBaseScreen
{
    private const int AboveScreens = 150;

    /// <summary>
    /// The value seen last by OnFrame. Without it the dialog would open again on each frame while a
    /// problem lasts.
    /// </summary>
    private PreferenceProblem reportedProblem;
    private Label message = null!;

    public override bool NeedsAnswer => true;

    /// <summary>Builds the dialog, which opens by itself when a problem occurs.</summary>
    public static SavedGameNotice Build()
    {
        SavedGameNotice? screen = null;
        var panel = RibbonPanel(
                "Ship's log",
                Picture(Icons.Of("scroll"), 170).With(static p => p.AlignSelf = Align.Center),
                Text("", Style.Heading, TextAlign.Center).Out(out var message),
                TextButton("All right", Style.Green, () => screen!.Hide()).Named("Close")
            )
            .Spaced(36)
            .Wide(860);
        screen = ScreenFrame.Of<SavedGameNotice>("Saved Game Notice", panel, AboveScreens);
        screen.message = message;
        return screen;
    }

    protected override void OnFrame()
    {
        var problem = Preferences.Problem;
        if (problem == reportedProblem)
            return;
        // None is stored too, so a problem that goes away and returns is reported a second time.
        reportedProblem = problem;
        if (problem != PreferenceProblem.None)
            ShowProblem(problem);
    }

    /// <summary>
    /// The last case catches each value not named above it, so a new kind of problem gets the text
    /// about saving until it has its own case.
    /// </summary>
    public void ShowProblem(PreferenceProblem problem)
    {
        message.Text = problem switch
        {
            PreferenceProblem.RestoredFromCopy => "Your saved game was damaged. You will continue from the start of your last session.",
            PreferenceProblem.Lost => "Your saved game was damaged beyond repair. A new raft is waiting for you.",
            _ => "Your progress can't be saved. Is the disk full or write-protected?",
        };
        Show();
    }
}
