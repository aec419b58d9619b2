using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The canvas of a banner ad. It reserves the <see cref="BannerStrip"/> while it is active.</summary>
public sealed class BannerFrame : Component
{
    private const int AboveScreens = 250;

    private Canvas canvas = null!;
    private float unitsPerPoint;

    /// <summary>Builds an initially hidden canvas that shows the content in the banner strip.</summary>
    /// <param name="name">The name of the scene object.</param>
    /// <param name="content">The banner's content; resized to fill the strip.</param>
    /// <param name="unitsPerPoint">The content's canvas units per point of the strip.</param>
    public static BannerFrame Build(string name, UiElement content, float unitsPerPoint = 1)
    {
        var canvas = Make<Canvas>(name);
        canvas.AsSystemView(AboveScreens, modal: false);
        canvas.Object.SetActive(false);
        var height = BannerStrip.Height * unitsPerPoint;
        // The strip shrinks the safe area of every canvas, including this one, so the content goes just below the safe area.
        canvas.Put(content).Sized(BannerStrip.Width * unitsPerPoint, height).At(Anchors.Bottom, 0, -height).MinHeight = 0;
        return canvas.Object.Add<BannerFrame>(frame =>
        {
            frame.canvas = canvas;
            frame.unitsPerPoint = unitsPerPoint;
        });
    }

    protected override void OnEnabled()
    {
        Host.Current.Get<BannerStrip>().Reserve(this);
        Fit();
    }

    protected override void OnFrame() => Fit();

    protected override void OnDisabled() => Host.Current.Get<BannerStrip>().Release(this);

    private void Fit() => canvas.FixedScale = BannerStrip.Scale / unitsPerPoint;
}
