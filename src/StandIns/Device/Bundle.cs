/*
 * Collects parameters in one JSON object, with a Put method for each value type that writes
 * straight into Values.
 */
using Driftrow.Engine.Json;

namespace Driftrow.StandIns.Device;

/// <summary>Key-value pairs in insertion order, used to pass parameters to native services.</summary>
public sealed class Bundle
{
    public JsonNode Values { get; } = JsonNode.NewObject();

    /// <summary>
    /// Null is assigned directly, so the conversion from string to JsonNode only runs on real text.
    /// </summary>
    public void PutString(string key, string? value) => Values[key] = value == null ? null : (JsonNode)value;

    public void PutBoolean(string key, bool value) => Values[key] = value;

    public void PutInt(string key, int value) => Values[key] = value;

    public void PutLong(string key, long value) => Values[key] = value;

    public void PutFloat(string key, float value) => Values[key] = value;

    public void PutDouble(string key, double value) => Values[key] = value;
}
