using System.Reflection;

namespace Norvella.Advertisements;

/// <summary>The name of an ad unit, on the kind of result that stands for it.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class AdUnitNameAttribute(string adUnitName) : Attribute
{
    public string AdUnitName { get; } = adUnitName;

    public static string Of(Type resultType) => resultType.GetCustomAttribute<AdUnitNameAttribute>()?.AdUnitName ?? resultType.Name;
}
