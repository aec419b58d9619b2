namespace Driftrow.Engine;

/// <summary>
/// Marks a required reference that is assigned at run time instead of by a scene or template. The wiring test requires it only once the
/// component has started.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetAtRuntimeAttribute : Attribute;
