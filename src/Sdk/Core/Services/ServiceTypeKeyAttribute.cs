namespace Norvella;

/// <summary>Marks a service interface whose implementing class is set in the configuration.</summary>
/// <param name="typeKey">Path of the class name in the configuration.</param>
/// <param name="defaultType">Full name of the class used when the configuration names none.</param>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceTypeKeyAttribute(string typeKey, string? defaultType = null) : Attribute
{
    public string TypeKey { get; } = typeKey;

    public string? DefaultType { get; } = defaultType;
}
