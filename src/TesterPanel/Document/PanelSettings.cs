using System.Numerics;

namespace Norvella.TesterGUI;

/// <summary>The scale and drawing order of the panel's document.</summary>
public sealed record PanelSettings
{
    /// <summary>The units that the panel has at least, at the default DPI, whatever the window.</summary>
    private static readonly Vector2 SmallestSize = new(450, 800);

    public string name { get; init; } = "";

    public float sortingOrder { get; init; }

    /// <summary>A higher value makes everything smaller.</summary>
    public float referenceDpi { get; set; } = DocumentBinding.DefaultDPI;

    public void ApplyTo(Canvas document)
    {
        var fit = (Host.Current.Platform.Window.Size - UiInput.SafeArea.Sum) / SmallestSize;
        document.FixedScale = Math.Max(0, Math.Min(fit.X, fit.Y)) * DocumentBinding.DefaultDPI / referenceDpi;
        document.SortOrder = (int)sortingOrder;
    }
}
