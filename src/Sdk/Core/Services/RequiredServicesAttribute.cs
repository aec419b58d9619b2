namespace Norvella;

/// <summary>
/// Lists the services that must be present and start before this one. An empty list means no dependencies, whereas a class without the
/// attribute starts after every service that has a <see cref="ServiceTypeKeyAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredServicesAttribute(params Type[] services) : Attribute
{
    public IReadOnlyList<Type> Services { get; } = services;

    public string[] RequiredServicesTypeNames => Services.Select(s => s.FullName!).ToArray();
}
