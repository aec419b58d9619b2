namespace Norvella;

/// <summary>Marks the interface by which other services refer to the implementing service.</summary>
[AttributeUsage(AttributeTargets.Interface, Inherited = false)]
public sealed class ServiceIdentifyingTypeAttribute : Attribute;
