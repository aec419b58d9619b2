using System.Numerics;

namespace Norvella.TesterGUI;

/// <summary>The scale and drawing order of the panel's document.</summary>
public sealed record PanelSettings
{
    /// <summary>The panel's minimum size in layout units at the default DPI, for any window size.</summary>
    private static readonly Vector2 minSize = new(450, 800);

    public string name { get; init; } = "";

    public float sortingOrder { get; init; }

    /// <summary>Controls the scale: a higher value makes the panel's elements smaller.</summary>
    public float referenceDpi { get; set; } = DocumentBinding.DefaultDPI;

    public void ApplyTo(Canvas document)
    {
        var fit = (Host.Current.Platform.Window.Size - UiInput.SafeArea.Sum) / minSize;
        document.FixedScale = Math.Max(0, Math.Min(fit.X, fit.Y)) * DocumentBinding.DefaultDPI / referenceDpi;
        document.SortOrder = (int)sortingOrder;
    }
}
