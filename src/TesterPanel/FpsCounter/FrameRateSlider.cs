namespace Norvella.TesterGUI;

/// <summary>The slider that limits the rendered frame rate. The simulation rate is not affected.</summary>
internal static class FrameRateSlider
{
    private const int MinFrameRate = 5;
    private const int MaxFrameRate = 60;

    public static Slider Create(IElementFactory factory)
    {
        // The limit survives the panel, which builds its pages anew at each show.
        var current = FrameRate.Limit == 0 ? MaxFrameRate : FrameRate.Limit;
        var slider = factory.GetSlider("Target Frame Rate", MinFrameRate, MaxFrameRate, current);
        slider.Changed.AddPersistent(value =>
        {
            FrameRate.Limit = (int)value;
            slider.SetSilently(FrameRate.Limit);
            TesterGUIService.Current?.DisplayStatus($"Set target frame rate = {FrameRate.Limit} ");
        });
        return slider;
    }
}
