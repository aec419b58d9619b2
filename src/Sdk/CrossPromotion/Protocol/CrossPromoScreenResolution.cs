using Driftrow.Engine;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The size of the screen in pixels.</summary>
public sealed class CrossPromoScreenResolution
{
    public int width;
    public int height;

    internal static CrossPromoScreenResolution Current
    {
        get
        {
            var size = Host.Current.Platform.Window.Size;
            return new CrossPromoScreenResolution { width = (int)size.X, height = (int)size.Y };
        }
    }

    /// <summary>A window has no orientation of its own, so a square one counts as portrait.</summary>
    internal bool IsLandscape => width > height;
}
