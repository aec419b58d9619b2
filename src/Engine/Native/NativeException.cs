namespace Driftrow.Engine.Native;

/// <summary>A call over the bridge that found no such class or method, or that failed on the other side.</summary>
public sealed class NativeException(string message, Exception? cause = null) : Exception(message, cause);
