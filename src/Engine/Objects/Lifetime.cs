using System.Diagnostics.CodeAnalysis;

namespace Driftrow.Engine;

public static class Lifetime
{
    /// <summary>The one test for "there is such an object": false for null and from the moment of destruction.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? candidate) => candidate is { IsDestroyed: false };

    /// <summary>The object itself while it lives, else null, so that <c>?.</c> and <c>??</c> can be used on it.</summary>
    public static T? OrNull<T>(this T? candidate)
        where T : EngineObject => candidate.IsAlive() ? candidate : null;

    /// <summary>Whether a callback belongs to an object that is gone; such a callback must not run any more.</summary>
    public static bool IsOrphan(Delegate callback) => callback.Target is EngineObject { IsDestroyed: true };
}
