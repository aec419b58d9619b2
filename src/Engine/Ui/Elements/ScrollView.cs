using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>Shows a part of something larger; dragged, flung or moved by the wheel. What is put in goes to its content.</summary>
public partial class ScrollView : UiElement
{
    public bool Horizontal { get; set => Change(ref field, value); }

    public bool Vertical { get; set => Change(ref field, value); } = true;

    public bool ShowsBars { get; set; } = true;

    /// <summary>How far the content is scrolled, in units from its upper left corner.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The place between the ends, from 0 to 1: x from the left, y from the bottom. It reads back what was set.</summary>
    public Vector2 Normalized { get; set; }

    /// <summary>Raised when the place changed.</summary>
    public EventList<Vector2> Scrolled { get; } = new();

    /// <summary>Scrolls just so far that an element inside can be seen.</summary>
    public void Reveal(UiElement inner)
    {
    }
}
