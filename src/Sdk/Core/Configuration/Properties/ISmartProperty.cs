namespace Norvella;

/// <summary>An observable value of any type.</summary>
public interface ISmartProperty
{
    event Action<object?>? ValueChanged;

    object? Value { get; set; }
}

/// <summary>An observable value.</summary>
public interface ISmartProperty<T> : ISmartProperty
{
    new event Action<T?>? ValueChanged;

    new T? Value { get; set; }
}
