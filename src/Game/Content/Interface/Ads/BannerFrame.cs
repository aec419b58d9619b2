using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The canvas of a banner. It holds the <see cref="BannerStrip"/> while it is active.</summary>
public sealed class BannerFrame : Component
{
    private const int AboveScreens = 250;

    private Canvas canvas = null!;
    private float unitsPerPoint;

    /// <summary>Puts content into the strip, hidden.</summary>
    /// <param name="name">Names the object.</param>
    /// <param name="content">Is given the size of the strip.</param>
    /// <param name="unitsPerPoint">The scale in which the content is laid out.</param>
    public static BannerFrame Around(string name, UiElement content, float unitsPerPoint = 1)
    {
        var canvas = Make<Canvas>(name);
        canvas.AsSystemView(AboveScreens, modal: false);
        canvas.Object.SetActive(false);
        var height = BannerStrip.Height * unitsPerPoint;
        // Below the room that the strip takes from all canvases, its own included.
        canvas.Put(content).Sized(BannerStrip.Width * unitsPerPoint, height).At(Anchors.Bottom, 0, -height).MinHeight = 0;
        return canvas.Object.Add<BannerFrame>(frame =>
        {
            frame.canvas = canvas;
            frame.unitsPerPoint = unitsPerPoint;
        });
    }

    protected override void OnEnabled()
    {
        Host.Current.Get<BannerStrip>().Take(this);
        Fit();
    }

    protected override void OnFrame() => Fit();

    protected override void OnDisabled() => Host.Current.Get<BannerStrip>().Release(this);

    private void Fit() => canvas.FixedScale = BannerStrip.Scale / unitsPerPoint;
}
