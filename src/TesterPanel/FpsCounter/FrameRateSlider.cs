namespace Norvella.TesterGUI;

/// <summary>The slider that limits the rendered frame rate. The simulation rate is not affected.</summary>
internal static class FrameRateSlider
{
    private const int MinFrameRate = 5;
    private const int MaxFrameRate = 60;

    public static Slider Create(IElementFactory factory)
    {
        var slider = factory.GetSlider("Target Frame Rate", MinFrameRate, MaxFrameRate, MaxFrameRate);
        slider.Changed.AddPersistent(value =>
        {
            FrameRate.Limit = (int)value;
            slider.SetSilently(FrameRate.Limit);
            TesterGUIService.Current?.DisplayStatus($"Set target frame rate = {FrameRate.Limit} ");
        });
        return slider;
    }
}
