namespace Norvella;

/// <summary>Starts a service that is known by a marked interface, or by its own class.</summary>
internal sealed class TypeCoreServiceInitializer(Type serviceType) : CoreServiceInitializer(serviceType, IdentifyingTypeOf(serviceType))
{
    private static Type IdentifyingTypeOf(Type type) =>
        Array.Find(type.GetInterfaces(), i => i.IsDefined(typeof(ServiceIdentifyingTypeAttribute), inherit: false)) ?? type;
}
