namespace Norvella;

/// <summary>Lists optional services that must start before this one if they are present.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterServicesAttribute(params Type[] services) : Attribute
{
    public IReadOnlyList<Type> Services { get; } = services;

    public string[] ServicesTypeNames => Services.Select(s => s.FullName!).ToArray();
}
