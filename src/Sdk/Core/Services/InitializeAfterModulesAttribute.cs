namespace Norvella;

[Obsolete("Use InitializeAfterServicesAttribute.")]
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterModulesAttribute(params Type[] services) : Attribute
{
    public IReadOnlyList<Type> Services { get; } = services;

    public string[] ServicesTypeNames => Services.Select(s => s.FullName!).ToArray();
}
