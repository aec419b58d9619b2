/*
 * Turns pointer drags into corner codes and toggles the menu when the latest codes equal the
 * configured sequence. ParseSequence fills the expected list and MeasureCorners sets the zones;
 * both have to run before ReadInput, which passes the corner under the held pointer to Track.
 */
using System.Text.RegularExpressions;
using Driftrow.Engine;
using Driftrow.Engine.Input;

namespace Norvella.WebConfigurator.Testing;

// The unlock gesture: one drag that enters the corners of the screen in a set order.
public sealed partial class SecretTestMenu
{
    private const float CornerSizeFraction = 0.2f;

    /// <summary>The corner codes, in the order of <see cref="ScreenCorner"/>.</summary>
    private static readonly string[] CornerCodes = ["TL", "BL", "TR", "BR"];

    private readonly List<string> inputSequence = [];
    private List<string> sequenceArray = [];
    private ScreenCorner lastCorner = ScreenCorner.None;
    private CornerZones corners;

    [GeneratedRegex("(TL;|TR;|BL;|BR;)+")]
    private static partial Regex SequencePattern();

    private void ParseSequence()
    {
        var text = (sequence?.EndsWith(';') == true ? sequence : sequence + ";")
            .ToUpperInvariant()
            .Replace("UL", "TL")
            .Replace("DL", "BL")
            .Replace("DR", "BR")
            .Replace("UR", "TR");
        // The match may cover only part of the text, so it is compared with the whole: "TL;XX;"
        // matches just "TL;" and is rejected.
        var match = SequencePattern().Match(text);
        if (!match.Success)
            EngineLog.Error("Sequence is empty! You must enter a sequence!");
        else if (match.Value != text)
            EngineLog.Error("Sequence is invalid. Not possible to unlock screen with this sequence.");
        else
            sequenceArray = [.. text.TrimEnd(';').Split(';')];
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
        // Resting in a zone adds one code. Passing through None in between lets the same corner
        // count again, as "BR;BR" needs.
        if (corner == lastCorner)
            return;
        lastCorner = corner;
        if (corner != ScreenCorner.None)
            inputSequence.Add(CornerCodes[(int)corner]);
        // Keeps a window as long as the expected sequence, so early wrong corners drop out: with
        // "TL;BR" expected, BL, TL, BR leaves TL, BR.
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
}
