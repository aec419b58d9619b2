using Norvella.Serialization.Json;

namespace Norvella;

/// <summary>The field of a node is no part of the configuration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DontSerializeToConfigAttribute : DontSerializeToJsonAttribute;
