/*
 * Tells how a Length's value is read; Auto stays first because Length.Auto is the default value.
 */
namespace Driftrow.Engine.Ui;

public enum LengthKind
{
    Auto,
    Units,
    Percent,
}
