namespace Norvella;

/// <summary>
/// The initializer of a service that is identified by its own class, or by an interface marked with
/// <see cref="ServiceIdentifyingTypeAttribute"/>.
/// </summary>
internal sealed class TypeCoreServiceInitializer(Type serviceType) : CoreServiceInitializer(serviceType, IdentifyingTypeOf(serviceType))
{
    private static Type IdentifyingTypeOf(Type type) =>
        Array.Find(type.GetInterfaces(), i => i.IsDefined(typeof(ServiceIdentifyingTypeAttribute), inherit: false)) ?? type;
}
