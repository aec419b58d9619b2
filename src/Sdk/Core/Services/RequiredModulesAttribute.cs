namespace Norvella;

[Obsolete("Use RequiredServicesAttribute.")]
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RequiredModulesAttribute(params Type[] services) : Attribute
{
    public string[] RequiredServicesTypeNames { get; } = services.Select(s => s.FullName!).ToArray();
}
