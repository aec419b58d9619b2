/*
 * Describes one bridge call for subscribers, with a text form such as Camera.open(1, null).
 */
namespace Driftrow.Engine.Native;

/// <summary>One call over the bridge.</summary>
public sealed record NativeCall(string ClassName, string Method, IReadOnlyList<object?> Arguments)
{
    public override string ToString() => $"{ClassName}.{Method}({string.Join(", ", Arguments.Select(a => a ?? "null"))})";
}
