using System.Reflection;

namespace Norvella.Advertisements;

/// <summary>Gives the name of the ad unit that a result interface represents.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class AdUnitNameAttribute(string adUnitName) : Attribute
{
    public string AdUnitName { get; } = adUnitName;

    public static string Of(Type resultType) => resultType.GetCustomAttribute<AdUnitNameAttribute>()?.AdUnitName ?? resultType.Name;
}
