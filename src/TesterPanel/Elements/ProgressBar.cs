/*
 * Shows a fraction from 0 to 1 as a coloured fill inside a darker background, below a caption.
 * Create builds the parts and must be used to make a bar, because the property setters work on
 * those parts. Percent is a view of NormalizedValue, whose setter clamps the value and sizes the
 * fill.
 */
namespace Norvella.TesterGUI.Elements;

/// <summary>A progress bar with a caption above it.</summary>
public sealed class ProgressBar : UiElement, IProgressBar
{
    private const float InactiveOpacity = 0.4f;

    private Label label = null!;
    private UiElement box = null!;
    private Label boxParent = null!;

    public static Color fillColor => new(0, 0.65f, 0, 0.65f);

    public static Color fillBgColor => new(0, 0.3f, 0, 0.3f);

    public static Color fillColorWarning => new(0.65f, 0.5990196f, 0.010196079f, 0.65f);

    public static Color fillBgColorWarning => new(0.3f, 0.2764706f, 0.0047058826f, 0.3f);

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            // An empty caption is deactivated instead of being left as a blank line.
            label.Object.SetActive(label.Text != "");
        }
    }

    /// <summary>If true, the fill is anchored at the right and shows the remaining fraction.</summary>
    public bool RightToLeft
    {
        get;
        set
        {
            field = value;
            var side = value ? 1 : 0;
            box.Anchors = new Anchors(new(side, 0), new(side, 1));
            box.Margin = value ? (0, 1, 1, 1) : (1, 1, 0, 1);
            // Assigning the value to itself runs its setter, which recomputes the width for the
            // new direction: 0.25 fills 25 percent from the left, but 75 percent from the right.
            NormalizedValue = NormalizedValue;
        }
    }

    public bool IsWarning
    {
        get;
        set
        {
            field = value;
            box.Look = new BoxLook { Fill = value ? fillColorWarning : fillColor };
            boxParent.Look = new BoxLook { Fill = value ? fillBgColorWarning : fillBgColor };
        }
    }

    public int Percent
    {
        get => (int)MathF.Round(NormalizedValue * 100);
        // Divides by a float to keep the fraction. 150 becomes 1.5, is clamped to 1 and reads back
        // as 100.
        set => NormalizedValue = value / 100f;
    }

    public float NormalizedValue
    {
        get;
        set
        {
            if (!box.IsAlive())
                return;
            // Math.Clamp passes NaN through, so a ratio such as 0 / 0 is turned into 0 first.
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            box.Width = Length.Percent(RightToLeft ? 100 - (field * 100) : field * 100);
        }
    }

    /// <summary>
    /// The initial true goes straight to the backing field, without running the setter.
    /// </summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            Alpha = value ? 1 : InactiveOpacity;
        }
    } = true;

    public static ProgressBar Create(IElementFactory factory, string name)
    {
        var bar = UiBuilder.Make<ProgressBar>(name);
        bar.Arrange = Arrangement.Column;
        bar.label = bar.Put(factory.GetLabel(name));
        bar.boxParent = bar.Put(factory.GetLabel("")).WithMargin((0, 0, 0, 10));
        bar.box = bar.boxParent.Put(UiBuilder.Make<UiElement>("Fill"));
        bar.Text = name;
        // False is already the default, but these two setters give the parts their colours,
        // anchors and initial width.
        bar.IsWarning = false;
        bar.RightToLeft = false;
        return bar;
    }

    public UiElement GetViewElement() => this;
}
