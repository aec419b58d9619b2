/*
 * Limits references to component entries; subclasses still supply the lookup through data.
 */
namespace QVN.Core;

public abstract class BaseComponentTypeReference<T> : BaseTypeReference<T>
    where T : BaseComponentType
{
    protected BaseComponentTypeReference() { }

    protected BaseComponentTypeReference(string? type)
        : base(type) { }
}
