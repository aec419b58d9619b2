using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Describes the visible UI as text for tests and tools, one item per line, lowest canvas first. Controls are in square brackets, or in
/// parentheses while they are not interactable.
/// </summary>
public static class ScreenText
{
    private const float MinAlpha = 0.05f;

    public static string Read()
    {
        var lines = new List<string>();
        foreach (var canvas in Host.Current.Get<UiSystem>().Canvases)
        {
            if (canvas.IsActiveAndEnabled)
                Read(canvas, lines);
        }

        return string.Join('\n', lines);
    }

    /// <summary>Returns the centre of the control with this text or name, in pixels from the bottom left.</summary>
    /// <exception cref="InvalidOperationException">The control doesn't exist, is not interactable, or is covered.</exception>
    public static Vector2 PositionOf(string text)
    {
        var found = Host
            .Current.Get<UiSystem>()
            .Canvases.SelectMany(c => c.GetAllInChildren<UiElement>())
            .Where(e => IsControl(e) && (e.Object.Name == text || TextOf(e) == text))
            .ToList();
        if (found.Count == 0)
            throw new InvalidOperationException($"Nothing to press reads \"{text}\". There is:\n{Read()}");
        return PositionOf(found.Find(static e => e.IsUsable) ?? throw new InvalidOperationException($"\"{text}\" is locked."));
    }

    /// <summary>Returns the centre of an element, in pixels from the bottom left.</summary>
    /// <exception cref="InvalidOperationException">The element is hidden, covered or outside the window.</exception>
    public static Vector2 PositionOf(UiElement target)
    {
        var position = CenterOf(target);
        var top = UiInput.HitsAt(position).FirstOrDefault();
        if (top == null)
            throw new InvalidOperationException($"\"{TextOf(target)}\" is outside the window or hidden.");
        if (!top.Transform.IsBelow(target.Transform))
            throw new InvalidOperationException($"{top} covers \"{TextOf(target)}\".");
        return position;
    }

    /// <summary>Returns all controls that can be pressed now, with their centres in pixels from the bottom left.</summary>
    public static List<(UiElement Control, Vector2 Place)> Pressable() =>
        [
            .. from canvas in Host.Current.Get<UiSystem>().Canvases.ToList()
            where canvas.IsActiveAndEnabled
            from control in canvas.GetAllInChildren<UiElement>()
            where IsControl(control) && control.IsUsable
            let position = CenterOf(control)
            where UiInput.HitsAt(position).FirstOrDefault()?.Transform.IsBelow(control.Transform) == true
            select (control, position),
        ];

    /// <summary>Whether an element takes presses.</summary>
    public static bool IsControl(UiElement element) => element.CatchesPointer && element.Get<IPointerListener>() != null;

    /// <summary>Returns the text of all labels in an element, or its name if there is none.</summary>
    public static string TextOf(UiElement element)
    {
        var parts = element.GetAllInChildren<Label>().Select(static l => l.PlainText).Where(static t => t != "");
        var text = string.Join(' ', parts);
        return text == "" ? element.Object.Name : text;
    }

    private static Vector2 CenterOf(UiElement element) => element.ToScreen(element.Area.Center);

    private static void Read(UiElement element, List<string> lines)
    {
        if (element.Alpha < MinAlpha)
            return;
        if (Describe(element) is { } line)
        {
            lines.Add(line);
            return;
        }

        foreach (var child in element.ChildElements)
            Read(child, lines);
    }

    /// <summary>Returns the line for a label or control; null for other elements, whose children are described instead.</summary>
    private static string? Describe(UiElement element) =>
        element switch
        {
            Label label => label.PlainText == "" ? null : label.PlainText,
            Toggle toggle => Bracketed(toggle, $"{TextOf(toggle)}: {(toggle.IsOn ? "on" : "off")}"),
            Slider slider => Bracketed(slider, $"{TextOf(slider)}: {slider.Value}"),
            TextField field => Bracketed(field, field.Text == "" ? field.Placeholder : field.Text),
            Button or DropDown => Bracketed(element, TextOf(element)),
            _ => null,
        };

    private static string Bracketed(UiElement element, string text) => element.IsUsable ? $"[{text}]" : $"({text})";
}
