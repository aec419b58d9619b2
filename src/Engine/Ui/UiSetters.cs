namespace Driftrow.Engine.Ui;

/// <summary>Fluent setters that return the element, so that a UI tree can be written as one expression.</summary>
public static class UiSetters
{
    /// <summary>Runs an action on an object and returns the object.</summary>
    public static T With<T>(this T item, Action<T> setup)
        where T : class
    {
        setup(item);
        return item;
    }

    /// <summary>Assigns the element to a variable or field and returns it.</summary>
    public static T Out<T>(this T element, out T variable)
        where T : UiElement => variable = element;

    public static T Named<T>(this T element, string name)
        where T : UiElement => element.With(e => e.Object.Name = name);

    public static T Sized<T>(this T element, Length width, Length height)
        where T : UiElement => element.With(e => e.SetSize(width, height));

    public static T Wide<T>(this T element, Length width)
        where T : UiElement => element.With(e => e.Width = width);

    public static T High<T>(this T element, Length height)
        where T : UiElement => element.With(e => e.Height = height);

    /// <summary>Sets the padding.</summary>
    public static T Padded<T>(this T element, Edges padding)
        where T : UiElement => element.With(e => e.Padding = padding);

    /// <summary>Sets the margin.</summary>
    public static T WithMargin<T>(this T element, Edges margin)
        where T : UiElement => element.With(e => e.Margin = margin);

    /// <summary>Sets the gap between children.</summary>
    public static T Spaced<T>(this T element, float gap)
        where T : UiElement => element.With(e => e.Gap = gap);

    /// <summary>Gives children of a row the same width, whatever is inside them.</summary>
    public static T EqualWidth<T>(this T element)
        where T : UiElement => element.Wide(0).Growing();

    /// <summary>Makes the element grow into the spare space of its row or column, with a weight.</summary>
    public static T Growing<T>(this T element, float weight = 1)
        where T : UiElement => element.With(e => e.Grow = weight);

    /// <summary>Sets the children's alignment along the row or column and, optionally, across it.</summary>
    public static T Aligned<T>(this T element, Justify along, Align? across = null)
        where T : UiElement =>
        element.With(e =>
        {
            e.Justify = along;
            e.AlignItems = across ?? e.AlignItems;
        });

    /// <summary>Positions the element by anchors, even in a row or column, with an offset; y points up.</summary>
    public static T At<T>(this T element, Anchors anchors, float x = 0, float y = 0)
        where T : UiElement =>
        element.With(e =>
        {
            e.Floats = true;
            e.Anchors = anchors;
            e.Position = new(x, y);
        });

    /// <summary>Stretches the element over its parent, with an optional margin.</summary>
    public static T Filling<T>(this T element, Edges margin = default)
        where T : UiElement => element.At(Anchors.Fill).WithMargin(margin);

    public static T WithLook<T>(this T element, BoxLook look)
        where T : UiElement => element.With(e => e.Look = look);

    /// <summary>Makes the element block presses from reaching anything behind it.</summary>
    public static T CatchingPointer<T>(this T element)
        where T : UiElement => element.With(e => e.CatchesPointer = true);

    public static T Hidden<T>(this T element)
        where T : UiElement => element.With(e => e.Object.SetActive(false));
}
