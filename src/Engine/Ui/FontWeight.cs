/*
 * Names two font weights; Medium comes first and is the default.
 */
namespace Driftrow.Engine.Ui;

public enum FontWeight
{
    Medium,
    SemiBold,
}
