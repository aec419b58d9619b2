using Driftrow.Engine.Ui;

namespace Norvella.TesterGUI;

/// <summary>The tester panel.</summary>
public interface ITesterGUIService
{
    /// <summary>Called when the panel is shown or hidden.</summary>
    Action<bool>? OnVisibilityChanged { get; set; }

    /// <summary>Called when the panel was hidden.</summary>
    Action? Hidden { get; set; }

    bool IsVisible { get; }

    void AttachToDocument(Canvas uiDocument);

    void Show();

    void Hide();

    void ShowFPSCounter();

    void HideFPSCounter();

    void PlaceFPSMarker(string description);

    /// <param name="normalizedRect">The counter's rectangle, in fractions of the screen size.</param>
    void SetFPSPosition(UiRect normalizedRect);
}
