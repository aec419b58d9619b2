using Norvella.Serialization.Json;

namespace Norvella;

/// <summary>Excludes a node's field from the configuration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DontSerializeToConfigAttribute : DontSerializeToJsonAttribute;
