namespace Norvella;

/// <summary>The services that <see cref="Core"/> exposes as properties, keyed by their identifying type.</summary>
internal sealed class FacadeSlots
{
    private readonly Dictionary<Type, object> filled = [];

    public T? Get<T>()
        where T : class => filled.GetValueOrDefault(typeof(T)) as T;

    /// <summary>Registers the service for a type; null removes it.</summary>
    public void Set(Type type, object? service)
    {
        if (service == null)
            filled.Remove(type);
        else
            filled[type] = service;
    }
}
