/*
 * Keeps the newest samples in a fixed array, overwriting the oldest once it is full, and offers
 * them as a non-generic IList. Add advances writeIndex and totalSamples, from which the indexer
 * and Count derive order and size. Untyped adding, removing, inserting, searching and copying
 * throw, while the untyped setter does nothing.
 */
using System.Collections;

namespace Norvella.TesterGUI;

/// <summary>A ring buffer with at least one slot. Index 0 is the oldest sample; every index is taken modulo the length.</summary>
public class Buffer<T>(int size) : IList
{
    private readonly T[] buffer = new T[Math.Max(1, size)];

    public int length => buffer.Length;

    /// <summary>The slot that the next sample goes to.</summary>
    public int writeIndex { get; private set; }

    /// <summary>How many samples were added since the last <see cref="Clear"/>.</summary>
    public long totalSamples { get; private set; }

    public T lastAddedValue { get; private set; } = default!;

    public int Count => (int)Math.Min(totalSamples, length);

    public bool IsFixedSize => true;

    public bool IsReadOnly => true;

    public bool IsSynchronized => false;

    public object SyncRoot => this;

    public T this[int index]
    {
        get
        {
            // Until the buffer wraps, the oldest sample is in slot 0; afterwards it is at
            // writeIndex. With length 4 and 6 samples, writeIndex is 2, so index 0 reads slot 2
            // and index 3 reads slot 1, the newest. The long sum cannot overflow, and a negative
            // remainder is moved back into range.
            var slot = ((long)index + (totalSamples > length ? writeIndex : 0)) % length;
            return buffer[slot < 0 ? slot + length : slot];
        }
        set => throw new NotImplementedException();
    }

    object? IList.this[int index]
    {
        get => this[index];
        set { }
    }

    public void Add(T value)
    {
        lastAddedValue = value;
        buffer[writeIndex] = value;
        writeIndex = (writeIndex + 1) % length;
        totalSamples++;
    }

    public void Clear()
    {
        writeIndex = 0;
        totalSamples = 0;
        Array.Clear(buffer);
    }

    /// <summary>
    /// Count is taken at the call, but samples are read while enumerating, so an Add in between can
    /// shift them.
    /// </summary>
    public IEnumerator GetEnumerator() => Enumerable.Range(0, Count).Select(index => this[index]).GetEnumerator();

    int IList.Add(object? value) =>
        throw new NotImplementedException("Please use a typed Add (this overload takes an object and is not implemented)");

    void IList.Remove(object? value) => throw new NotImplementedException();

    void IList.RemoveAt(int index) => throw new NotImplementedException();

    void IList.Insert(int index, object? value) => throw new NotImplementedException();

    bool IList.Contains(object? value) => throw new NotImplementedException();

    int IList.IndexOf(object? value) => throw new NotImplementedException();

    void ICollection.CopyTo(Array array, int index) => throw new NotImplementedException();
}
