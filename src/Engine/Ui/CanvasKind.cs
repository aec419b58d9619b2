/*
 * Selects whether a canvas fits the window or its content.
 */
namespace Driftrow.Engine.Ui;

public enum CanvasKind
{
    /// <summary>
    /// The zero value, so a canvas starts with this kind.
    /// </summary>
    Screen,
    World,
}
