namespace Driftrow.Engine;

/// <summary>
/// Marks a required reference that no scene or template sets: the component finds it itself, or its creator hands it over.
/// The wiring check asks for it only once the component has started.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SetAtRuntimeAttribute : Attribute;
