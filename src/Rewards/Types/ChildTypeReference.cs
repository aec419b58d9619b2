/// <summary>A reference to a subclass of <typeparamref name="T"/> that can create objects of it.</summary>
public class ChildTypeReference<T> : ChildTypeReferenceBase
    where T : class
{
    private T? __instance__;

    public ChildTypeReference() => parentType = typeof(T);

    public ChildTypeReference(Predicate<Type> filter)
        : this() => type_filter = filter;

    /// <summary>A cached instance of the class. It is replaced when the reference changes to another class.</summary>
    public T? Instance
    {
        get
        {
            __instance__ ??= CreateInstance();
            if (__instance__ is not { } old || old.GetType() == childType)
                return __instance__;
            __instance__ = CreateInstance();
            OnInstanceChanged(old, __instance__);
            return __instance__;
        }
    }

    public static ChildTypeReference<T> Random()
    {
        var reference = new ChildTypeReference<T> { childType = ClassChildLister.RandomChildType(typeof(T)) };
        EngineLog.Info("Child Type String" + reference.ChildTypeString);
        return reference;
    }

    /// <summary>Creates an instance of the class; returns null when it cannot be instantiated.</summary>
    public T? CreateInstance()
    {
        var type = childType;
        if (
            type is { IsAbstract: false, ContainsGenericParameters: false }
            && type.IsAssignableTo(typeof(T))
            && type.GetConstructor(Type.EmptyTypes) is { } constructor
        )
        {
            return (T)constructor.Invoke(null);
        }

        EngineLog.Info("CREATE INSTANCE CHILD TYPE" + type?.FullName);
        return null;
    }

    protected override void OnChildTypeStringChanged()
    {
        if (__instance__ != null)
            _ = Instance;
    }

    protected virtual void OnInstanceChanged(T oldInstance, T? newInstance) { }
}
