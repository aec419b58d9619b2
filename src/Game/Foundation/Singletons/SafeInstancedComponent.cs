/// <summary>A component of which the loaded scenes hold one, found when it is first asked for. The last one created wins.</summary>
public abstract class SafeInstancedComponent<T> : Component
    where T : SafeInstancedComponent<T>
{
    public static T? instance => SceneSingle<T>.Find();

    protected override void OnCreated() => SceneSingle<T>.Current = (T)this;
}
