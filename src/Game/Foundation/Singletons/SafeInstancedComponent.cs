/// <summary>A singleton component, looked up in the loaded scenes on first access. The last one created wins.</summary>
public abstract class SafeInstancedComponent<T> : Component
    where T : SafeInstancedComponent<T>
{
    public static T? instance => SceneSingleton<T>.Find();

    protected override void OnCreated() => SceneSingleton<T>.Current = (T)this;
}
