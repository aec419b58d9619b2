/*
 * Grades editor detail; JsonDisplayFidelityAttribute assigns a level to a field.
 */
namespace Norvella.Serialization.JsonSchema;

public enum DisplayFidelityLevel
{
    All = 0,
    Default = 1,
    Advanced = 2,
    Basic = 3,
}
