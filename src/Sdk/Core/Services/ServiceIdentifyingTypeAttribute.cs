namespace Norvella;

/// <summary>Marks the interface under which the class that implements it is known to other services.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceIdentifyingTypeAttribute : Attribute;
