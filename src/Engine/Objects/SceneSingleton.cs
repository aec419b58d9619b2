namespace Driftrow.Engine;

/// <summary>Holds the singleton instance of a component type until it is destroyed. Static <c>instance</c> members forward to it.</summary>
public static class SceneSingleton<T>
    where T : Component
{
    private static readonly PerHost<T?> instance = new();

    public static T? Current
    {
        get => instance.Value.OrNull();
        set => instance.Value = value;
    }

    /// <summary>Returns <see cref="Current"/>; if that is unset, searches the loaded scenes, including inactive objects.</summary>
    public static T? Find() => Current ??= Scenes.FindFirst<T>();
}
