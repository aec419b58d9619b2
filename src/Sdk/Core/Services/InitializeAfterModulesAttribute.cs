namespace Norvella;

[Obsolete("Use InitializeAfterServicesAttribute.")]
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterModulesAttribute(params Type[] services) : Attribute
{
    public string[] ServicesTypeNames { get; } = services.Select(s => s.FullName!).ToArray();
}
