namespace Norvella;

/// <summary>The services that <see cref="Core"/> offers by name, each under its identifying type.</summary>
internal sealed class FacadeSlots
{
    private readonly Dictionary<Type, object> filled = [];

    public T? Get<T>()
        where T : class => filled.GetValueOrDefault(typeof(T)) as T;

    /// <summary>Fills the place of a type, or empties it.</summary>
    public void Set(Type type, object? service)
    {
        if (service == null)
            filled.Remove(type);
        else
            filled[type] = service;
    }
}
