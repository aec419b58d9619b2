namespace Norvella;

/// <summary>Makes an interface a keyed one: the configuration names the class that stands behind it.</summary>
/// <param name="typeKey">Path of the class name in the configuration.</param>
/// <param name="defaultType">Full name of the class used when the configuration names none.</param>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceTypeKeyAttribute(string typeKey, string? defaultType = null) : Attribute
{
    public string TypeKey { get; } = typeKey;

    public string? DefaultType { get; } = defaultType;
}
