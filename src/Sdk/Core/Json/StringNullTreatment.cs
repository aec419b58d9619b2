namespace Norvella.Serialization.Json;

public enum StringNullTreatment
{
    /// <summary>The text "null" means nothing.</summary>
    Default = 0,

    /// <summary>The text "null" is a text like any other.</summary>
    NullToString = 1,
}
