using System.Threading;

namespace Driftrow.Engine;

/// <summary>
/// Static state that is reset for each host: <c>static readonly PerHost&lt;int&gt; count = new(() =&gt; 3);</c>. An app restarted in the
/// same process sees the initial value again. Usable from any thread.
/// </summary>
public sealed class PerHost<T>(Func<T> createInitial)
{
    private Entry? entry;

    public PerHost()
        : this(static () => default!) { }

    public T Value
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    private Entry Current
    {
        get
        {
            var host = Host.Current;
            var known = entry;
            if (known?.Host == host)
                return known;
            // Host and value are swapped atomically, or another thread could see the old value with the new host.
            var fresh = new Entry(host, createInitial());
            return Interlocked.CompareExchange(ref entry, fresh, known) == known ? fresh : Current;
        }
    }

    private sealed class Entry(Host host, T value)
    {
        public Host Host { get; } = host;

        public T Value { get; set; } = value;
    }
}
