using System.Diagnostics.CodeAnalysis;

namespace Driftrow.Engine;

public static class Lifetime
{
    /// <summary>Whether the object is neither null nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? candidate) => candidate is { IsDestroyed: false };

    /// <summary>Returns the object, or null once it is destroyed, so that <c>?.</c> and <c>??</c> can be used on it.</summary>
    public static T? OrNull<T>(this T? candidate)
        where T : EngineObject => candidate.IsAlive() ? candidate : null;

    /// <summary>Whether a callback's target is a destroyed object; such a callback must not run.</summary>
    public static bool IsTargetDestroyed(Delegate callback) => callback.Target is EngineObject { IsDestroyed: true };
}
