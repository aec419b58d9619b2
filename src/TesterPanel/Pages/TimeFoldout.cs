/*
 * Sets the time scale by slider or preset button, and the frame-rate limit by a second slider. The
 * sliders are kept in fields so that SetTime can move the first one when a preset is pressed.
 */
namespace Norvella.TesterGUI;

/// <summary>The page for the game's time scale and the frame-rate limit. Both stay in force after the panel is closed.</summary>
public sealed class TimeFoldout : ITesterGUIFoldout
{
    private static readonly (string Caption, float Scale)[] presets =
    [
        ("Freeze time", 0),
        ("Normal time", 1),
        ("Time Scale=0.25", 0.25f),
        ("Time Scale=2", 2),
        ("Time Scale=4", 4),
    ];

    private Slider slider = null!;
    private Slider slider2 = null!;

    public string Name => "Time";

    public void FillContent(IElementFactory factory)
    {
        var scaleLabel = factory.AddLabel("Time scale:");
        slider = factory.AddSlider(
            "Time Scale:",
            lowValue: 0,
            highValue: 2,
            Clock.Scale,
            value =>
            {
                Clock.Scale = value;
                // Reads the scale back from the clock, so the label shows the value in force.
                scaleLabel.Text = $"Time scale: {Clock.Scale}";
            }
        );

        var rateLabel = factory.AddLabel("Target Frame Rate");
        slider2 = FrameRateSlider.Create(factory);
        slider2.Changed.AddPersistent(_ => rateLabel.Text = $"Target Frame Rate ={FrameRate.Limit}");
        // Create only makes the slider; this places it on the page.
        factory.Add(slider2);
        foreach (var (caption, scale) in presets)
            factory.AddButton(caption, () => SetTime(scale));
    }

    private void SetTime(float scale)
    {
        // Moving the slider silently does not run its handler, so the clock is set separately. The
        // preset 4 thus reaches the clock directly, although the slider ends at 2.
        slider.SetSilently(scale);
        Clock.Scale = scale;
    }
}
