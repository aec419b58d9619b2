/*
 * Shows a number that runs from the displayed figure to a new one. Of builds the pill and sets its
 * first value without a count, while later writes to Value only record the target and restart the
 * clock. OnFrame then blends between from and value, updating label and icon until elapsed reaches
 * CountTime.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>A number in a pill with an icon on the left. It counts to a new value, and the icon bounces on an increase.</summary>
public sealed class Counter : UiElement
{
    private const float CountTime = 0.4f;
    private const float BounceTime = 0.22f;

    private Label number = null!;
    private Image icon = null!;
    private double shown;
    private double from;
    private double value;
    /// <summary>
    /// Starts at the end of the count, so a new counter is at rest.
    /// </summary>
    private float elapsed = CountTime;

    /// <summary>Formats a value for display.</summary>
    public Func<double, string> Format { get; set; } = static v => v.ToString("N0");

    public double Value
    {
        get => value;
        set
        {
            if (value == this.value)
                return;
            // Starting from the shown number avoids a jump when the value changes mid-count: at
            // 125 on the way to 200, a new 300 counts on from 125.
            from = shown;
            this.value = value;
            elapsed = 0;
        }
    }

    public static Counter Of(string icon, double value)
    {
        var counter = Make<Counter>(icon).WithLook(Style.Pill).Sized(Length.Auto, 88).Padded((104, 0, 44, 0));
        counter.Arrange = Arrangement.Row;
        counter.MinWidth = 240;
        counter.WithChildren(
            Text("", Style.Number).Growing().With(t => t.Wraps = false).Out(out counter.number),
            Picture(Icons.Of(icon), 112).At(Anchors.Left, -26).Out(out counter.icon)
        );
        counter.shown = value;
        counter.from = value;
        counter.value = value;
        counter.number.Text = counter.Format(value);
        return counter;
    }

    protected override void OnFrame()
    {
        if (elapsed >= CountTime)
            return;
        elapsed = Math.Min(CountTime, elapsed + Clock.UnscaledDelta);
        var progress = elapsed / CountTime;
        shown = progress >= 1 ? value : from + ((value - from) * progress);
        number.Text = Format(shown);
        // Half a sine wave, which is back at about 0 after BounceTime, before the count ends, so
        // the icon finishes at its normal size.
        var bounce = value > from ? MathF.Sin(Math.Min(1, elapsed / BounceTime) * MathF.PI) * 0.15f : 0;
        icon.Transform.LocalScale = new(1 + bounce);
    }
}
