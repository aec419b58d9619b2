namespace Driftrow.Engine;

/// <summary>
/// The one component of a type that a scene offers to everybody: the last one created, for as long as it lives. Static
/// <c>instance</c> members forward to it.
/// </summary>
public static class SceneSingle<T>
    where T : Component
{
    private static readonly PerHost<T?> last = new();

    public static T? Current
    {
        get => last.Value.OrNull();
        set => last.Value = value;
    }

    /// <summary>The same, searched for in the loaded scenes, inactive objects included, while none has come forward.</summary>
    public static T? Find() => Current ??= Scenes.FindFirst<T>();
}
