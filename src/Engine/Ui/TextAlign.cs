/*
 * Selects how TextLayout shifts each finished line within the available width.
 */
namespace Driftrow.Engine.Ui;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
