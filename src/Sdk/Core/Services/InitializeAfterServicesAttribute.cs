namespace Norvella;

/// <summary>Services that start first when they are present.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeAfterServicesAttribute(params Type[] services) : Attribute
{
    public string[] ServicesTypeNames { get; } = services.Select(s => s.FullName!).ToArray();
}
