/*
 * Leaves creation, disposal and reset to the given delegates; the resetter runs on each accepted
 * release, even for an element that is destroyed right after.
 */
namespace Norvella;

/// <summary>A pool of plain objects.</summary>
public sealed class ObjectPool<T>(Func<T> elementCreator, Action<T>? elementDestructor = null, Action<T>? elementResetter = null)
    : BaseObjectPool<T>
    where T : class
{
    protected override T CreateElement() => elementCreator();

    protected override void DestroyElement(T element) => elementDestructor?.Invoke(element);

    protected override void OnObjectReturned(T element) => elementResetter?.Invoke(element);
}
