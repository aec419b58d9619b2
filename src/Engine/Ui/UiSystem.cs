using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>What the interface keeps in its host: canvases, pointer, focus and the picture of the last steps.</summary>
public sealed class UiSystem : IHostService
{
    internal PointerRouter Pointer { get; } = new();

    internal UiTasks Tasks { get; } = new();

    internal Dictionary<string, Action<UiElement>> Rules { get; } = [];

    internal TextField? Focused { get; private set; }

    internal void Focus(TextField? field) => Focused = field;

    internal void HitsAt(Vector2 point, List<UiElement> hits)
    {
    }
}
