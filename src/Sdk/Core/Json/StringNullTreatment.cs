namespace Norvella.Serialization.Json;

public enum StringNullTreatment
{
    /// <summary>The text "null" is read as null.</summary>
    Default = 0,

    /// <summary>The text "null" is read as an ordinary string.</summary>
    NullToString = 1,
}
