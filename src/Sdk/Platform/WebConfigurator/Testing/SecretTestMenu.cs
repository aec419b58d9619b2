using System.Collections;
using System.Numerics;
using System.Text.RegularExpressions;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.WebConfigurator.Testing;

/// <summary>A hidden menu that uploads the stored patch. A drag through the screen's corners opens it; only one exists at a time.</summary>
public sealed partial class SecretTestMenu : Component
{
    /// <summary>The menu's sort order: above the game's screens, below the tester panel and the phone's native views.</summary>
    private const int SortOrder = 1500;
    private const float CornerSizeFraction = 0.2f;

    /// <summary>The corner codes, in the order of <see cref="ScreenCorner"/>.</summary>
    private static readonly string[] cornerCodes = ["TL", "BL", "TR", "BR"];

    /// <summary>Corner codes joined by ";": TL, TR, BL and BR, or UL, UR, DL and DR.</summary>
    public string? sequence = "BR;BR;BR;BR;BR";
    public bool hidden = true;

    private readonly List<string> inputSequence = [];
    private List<string> sequenceArray = [];
    private ScreenCorner lastCorner = ScreenCorner.None;
    private CornerZones corners;
    private Canvas? view;

    /// <summary>The last known window size; any change counts as a change of orientation.</summary>
    private Vector2 orientation;

    public bool initialized { get; private set; }

    private static Vector2 ScreenSize => Host.Current.Platform.Window.Size;

    public void Initialize() => initialized = true;

    public void ShowSecretMenu()
    {
        hidden = false;
        if (view.IsAlive())
            return;
        view = Make<Canvas>("Secret Menu Buttons")
            .With(canvas =>
            {
                canvas.IsDocument = true;
                canvas.SortOrder = SortOrder;
            })
            .WithChildren(
                MenuButton("Upload Config Diff File", Style.Green, left: 0.3f, UploadConfig.Upload),
                MenuButton("Exit Secret Menu", Style.Red, left: 0.5f, HideSecretMenu)
            );
        Scenes.KeepAcrossScenes(view.Object);
    }

    public void HideSecretMenu()
    {
        hidden = true;
        if (view.IsAlive())
            Scenes.Destroy(view.Object);
    }

    /// <summary>Recalculates the corner zones after two frames, when the screen size has settled.</summary>
    public void RecalculateScreen() => StartRoutine(MeasureAfterTwoFrames());

    protected override void OnCreated()
    {
        if (Scenes.FindAll<SecretTestMenu>(includeInactive: true).Exists(other => other != this))
        {
            Scenes.Destroy(Object);
            return;
        }

        orientation = ScreenSize;
        Scenes.KeepAcrossScenes(Object);
    }

    protected override void OnStarted()
    {
        ParseSequence();
        MeasureCorners();
        if (!hidden)
            ShowSecretMenu();
    }

    protected override void OnFrame()
    {
        if (orientation != ScreenSize)
        {
            orientation = ScreenSize;
            RecalculateScreen();
        }

        ReadInput();
    }

    protected override void OnDisabled() => HideSecretMenu();

    private void ParseSequence()
    {
        var text = (sequence?.EndsWith(';') == true ? sequence : sequence + ";")
            .ToUpperInvariant()
            .Replace("UL", "TL")
            .Replace("DL", "BL")
            .Replace("DR", "BR")
            .Replace("UR", "TR");
        var match = SequencePattern().Match(text);
        if (!match.Success)
            EngineLog.Error("Sequence is empty! You must enter a sequence!");
        else if (match.Value != text)
            EngineLog.Error("Sequence is invalid. Not possible to unlock screen with this sequence.");
        else
            sequenceArray = [.. text.TrimEnd(';').Split(';')];
    }

    [GeneratedRegex("(TL;|TR;|BL;|BR;)+")]
    private static partial Regex SequencePattern();

    private IEnumerator MeasureAfterTwoFrames()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        MeasureCorners();
    }

    private void MeasureCorners()
    {
        orientation = ScreenSize;
        corners = new CornerZones(orientation, CornerSizeFraction);
    }

    /// <summary>Tracks the gesture from the engine's pointer: the mouse, or the first finger on a touch screen.</summary>
    private void ReadInput()
    {
        if (Pointer.WentDown)
            ResetTracking();
        if (Pointer.IsHeld)
            Track(corners.GetCorner(Pointer.Position));
    }

    private void Track(ScreenCorner corner)
    {
        if (corner == lastCorner)
            return;
        lastCorner = corner;
        if (corner != ScreenCorner.None)
            inputSequence.Add(cornerCodes[(int)corner]);
        if (inputSequence.Count > sequenceArray.Count)
            inputSequence.RemoveAt(0);
        if (sequenceArray.Count == 0 || !inputSequence.SequenceEqual(sequenceArray))
            return;
        ResetTracking();
        Toggle();
    }

    private void ResetTracking()
    {
        inputSequence.Clear();
        lastCorner = ScreenCorner.None;
    }

    private void Toggle()
    {
        if (!hidden)
        {
            HideSecretMenu();
            return;
        }

        ShowSecretMenu();
        Initialize();
    }

    /// <summary>A button in the bottom tenth of the screen, a fifth of its width wide.</summary>
    private static Button MenuButton(string text, ButtonLook look, float left, Action clicked) =>
        Button(look, clicked, Text(text, Style.On(look) with { Size = 34 }, TextAlign.Center).EqualWidth())
            .With(button =>
            {
                button.MinHeight = 0;
                button.Padding = (8, 4, 8, 12);
            })
            .At(new Anchors(new(left, 0), new(left + 0.2f, 0.1f)));
}
