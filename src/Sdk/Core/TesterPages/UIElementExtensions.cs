using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Norvella.Utility;

/// <summary>Styling helpers for the elements of a tester page.</summary>
public static class UIElementExtensions
{
    /// <summary>The style of body text on tester pages.</summary>
    public static readonly TextLook ToolText = new()
    {
        Size = 14,
        Color = Color.Hex(0xEDF1F5),
        Weight = FontWeight.Medium,
    };

    private static readonly Color bubbleColor = new(0.35f, 0.35f, 0.35f, 0.35f);

    /// <summary>Applies the panel's body text style. Rich text is off, so tags are shown literally.</summary>
    public static Label AsToolText(this Label label)
    {
        label.TextLook = ToolText;
        label.IsRich = false;
        label.ShrinksToFit = false;
        label.ShrinksToKeepWords = true;
        return label;
    }

    public static Label SetFontSize(this Label label, float size)
    {
        label.FontSize = size;
        return label;
    }

    public static T SetOpacity<T>(this T element, float opacity)
        where T : UiElement
    {
        element.Alpha = opacity;
        return element;
    }

    public static Label SetColor(this Label label, Color color)
    {
        label.Color = color;
        return label;
    }

    public static Label AddLabel(this UiElement? content, string text)
    {
        var label = UiBuilder.Text(text).AsToolText();
        return content == null ? label : content.Put(label);
    }

    public static Label AddLabelSmall(this UiElement? content, string text)
    {
        var label = content.AddLabel(text).SetFontSize(10).SetOpacity(0.65f);
        label.Padding = (4, 0);
        return label;
    }

    public static Label AddLabelHeader(this UiElement? content, string text) => content.AddLabel(text).SetFontSize(16);

    public static UiElement AddSpace(this UiElement content, float height) =>
        content.Put(UiBuilder.Make<UiElement>("Space").With(space => space.Height = height));

    public static void MakeElementBubble(this UiElement element)
    {
        element.Look = element.Look with { Fill = bubbleColor, Radius = 5 };
        element.Margin = 5;
        element.Padding = (4, 5);
        element.Clips = true;
    }

    public static void SetBorderRadius(this UiElement element, float radius) => element.Look = element.Look with { Radius = radius };

    public static void SetPadding(this UiElement element, float padding) => element.Padding = padding;

    public static void SetMargin(this UiElement element, float margin) => element.Margin = margin;

    public static void SetBorder(this UiElement element, float width) => element.SetBorderWidth(width);

    public static void SetBorderWidth(this UiElement element, float width) => element.Look = element.Look with { BorderWidth = width };

    public static void SetBorderColor(this UiElement element, Color color) => element.Look = element.Look with { BorderColor = color };
}
