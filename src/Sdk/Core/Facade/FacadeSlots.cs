namespace Norvella;

/// <summary>The services that <see cref="Core"/> exposes as properties, keyed by their identifying type.</summary>
internal sealed class FacadeSlots
{
    private readonly Dictionary<Type, object> servicesByType = [];

    public T? Get<T>()
        where T : class => servicesByType.GetValueOrDefault(typeof(T)) as T;

    /// <summary>Registers the service for a type; null removes it.</summary>
    public void Set(Type type, object? service)
    {
        if (service == null)
            servicesByType.Remove(type);
        else
            servicesByType[type] = service;
    }
}
