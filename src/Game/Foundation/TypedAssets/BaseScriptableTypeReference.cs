/*
 * Limits references to asset entries; subclasses still supply the lookup through data.
 */
namespace QVN.Core;

public abstract class BaseScriptableTypeReference<T> : BaseTypeReference<T>
    where T : BaseScriptableType
{
    protected BaseScriptableTypeReference() { }

    protected BaseScriptableTypeReference(string? type)
        : base(type) { }
}
