namespace Norvella;

/// <summary>
/// Services that must be present and start first. Without types it says "none"; a class without the attribute starts
/// after every keyed service instead.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredServicesAttribute(params Type[] services) : Attribute
{
    public IReadOnlyList<Type> Services { get; } = services;

    public string[] RequiredServicesTypeNames => Services.Select(s => s.FullName!).ToArray();
}
