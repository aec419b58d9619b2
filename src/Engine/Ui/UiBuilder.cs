using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Factory methods for writing a UI tree as one expression, meant for <c>using static</c>. Null children are skipped.
/// <code>Column(Text("Hello"), Row(Picture(coin), Text("250"))).WithLook(Style.Panel)</code>
/// </summary>
public static class UiBuilder
{
    public static T Make<T>(string? name = null)
        where T : UiElement, new() => new SceneObject(name ?? typeof(T).Name).Add<T>();

    /// <summary>Creates a container that lays out its children from left to right.</summary>
    public static UiElement Row(params ReadOnlySpan<UiElement?> children) =>
        WithArrangement(Make<UiElement>("Row"), Arrangement.Row, children);

    /// <summary>Creates a container that lays out its children from top to bottom.</summary>
    public static UiElement Column(params ReadOnlySpan<UiElement?> children) =>
        WithArrangement(Make<UiElement>("Column"), Arrangement.Column, children);

    /// <summary>Creates a container whose children overlap, each positioned by its anchors.</summary>
    public static UiElement Stack(params ReadOnlySpan<UiElement?> children) =>
        WithArrangement(Make<UiElement>("Stack"), Arrangement.Free, children);

    public static UiElement Grid(int columns, params ReadOnlySpan<UiElement?> children) =>
        WithArrangement(Make<UiElement>("Grid"), Arrangement.Grid, children).With(g => g.Columns = columns);

    /// <summary>Creates a vertical scroll view with a column of children.</summary>
    public static ScrollView Scroll(params ReadOnlySpan<UiElement?> children)
    {
        var view = Make<ScrollView>();
        foreach (var child in children)
        {
            if (child != null)
                view.Put(child);
        }

        return view;
    }

    public static Label Text(string text, TextLook? look = null, TextAlign align = TextAlign.Left) =>
        Make<Label>("Text")
            .With(l =>
            {
                l.Text = text;
                l.TextLook = look ?? Style.Body;
                l.TextAlign = align;
            });

    public static Image Picture(Sprite? sprite, float size = Style.IconSize) =>
        Make<Image>("Picture")
            .With(i =>
            {
                i.Sprite = sprite;
                i.SetSize(size, size);
            });

    /// <summary>Creates a spacer. Without a size it takes up the spare space.</summary>
    public static UiElement Space(float size = 0) =>
        Make<UiElement>("Space")
            .With(s =>
            {
                s.SetSize(size, size);
                s.Grow = size == 0 ? 1 : 0;
            });

    public static Button Button(ButtonLook look, Action? clicked, params ReadOnlySpan<UiElement?> children)
    {
        var button = Make<Button>();
        button.ButtonLook = look;
        if (clicked != null)
            button.Clicked.AddPersistent(clicked);
        return WithChildren(button, children);
    }

    /// <summary>Adds children to an element and returns the element.</summary>
    public static T WithChildren<T>(this T box, params ReadOnlySpan<UiElement?> children)
        where T : UiElement
    {
        foreach (var child in children)
        {
            if (child != null)
                box.Put(child);
        }

        return box;
    }

    private static UiElement WithArrangement(UiElement box, Arrangement arrangement, ReadOnlySpan<UiElement?> children)
    {
        box.Arrange = arrangement;
        return WithChildren(box, children);
    }
}
