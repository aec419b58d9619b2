/// <summary>Marks an enumeration field whose values can be combined.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;
