/*
 * Holds an id and finds its entry on demand. Resolve lets a subclass implement data with its own
 * lookup and keeps the result in _instance. Equality, operators and hash code go by the id alone,
 * never by the entry.
 */
namespace QVN.Core;

/// <summary>A serializable reference to an entry by id. Compares equal to references and strings with the same id.</summary>
public abstract class BaseTypeReference<T>
    where T : EngineObject
{
    private const string None = "NONE";

    public string? type;
    public T? _instance;

    protected BaseTypeReference()
        : this(None) { }

    protected BaseTypeReference(string? type) => this.type = type;

    public abstract T? data { get; }

    public static bool operator ==(BaseTypeReference<T>? left, BaseTypeReference<T>? right) => AreEqual(left, right);

    public static bool operator !=(BaseTypeReference<T>? left, BaseTypeReference<T>? right) => !AreEqual(left, right);

    public static bool operator ==(BaseTypeReference<T>? left, string? right) => AreEqual(left, right);

    public static bool operator !=(BaseTypeReference<T>? left, string? right) => !AreEqual(left, right);

    public static bool operator ==(string? left, BaseTypeReference<T>? right) => AreEqual(right, left);

    public static bool operator !=(string? left, BaseTypeReference<T>? right) => !AreEqual(right, left);

    public override bool Equals(object? obj) =>
        obj switch
        {
            BaseTypeReference<T> other => other.type == type,
            string text => text == type,
            _ => false,
        };

    /// <summary>
    /// Matches Equals, so type must not change while the reference is a key in a hash table.
    /// </summary>
    public override int GetHashCode() => type?.GetHashCode(StringComparison.Ordinal) ?? 0;

    public override string ToString() => type ?? "";

    /// <summary>Looks up the entry and caches it once found.</summary>
    protected T? Resolve(Func<string, T?> find)
    {
        // Written back to the field, so an empty id also compares as NONE from here on.
        if (string.IsNullOrEmpty(type))
            type = None;
        // A miss is not remembered, so the next call searches again.
        return _instance = _instance.OrNull() ?? find(type);
    }

    /// <summary>
    /// Tests with "is null", because == would call the operator above and recurse.
    /// </summary>
    private static bool AreEqual(BaseTypeReference<T>? reference, object? other) =>
        reference is null ? other is null : reference.Equals(other);
}
