namespace Norvella;

[Obsolete("Use RequiredServicesAttribute.")]
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredModulesAttribute(params Type[] services) : Attribute
{
    public IReadOnlyList<Type> Services { get; } = services;

    public string[] RequiredServicesTypeNames => Services.Select(s => s.FullName!).ToArray();
}
