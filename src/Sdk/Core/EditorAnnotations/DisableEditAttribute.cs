namespace Norvella;

/// <summary>The field is shown, but not edited.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DisableEditAttribute : Attribute;
