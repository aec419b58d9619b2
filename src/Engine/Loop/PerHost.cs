using System.Threading;

namespace Driftrow.Engine;

/// <summary>
/// Where a static keeps its value: <c>static readonly PerHost&lt;int&gt; count = new(() =&gt; 3);</c>. Each host finds the
/// first value again, so that an app started a second time in one process knows nothing of the first. Any thread may ask.
/// </summary>
public sealed class PerHost<T>(Func<T> first)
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
            // Host and value change hands together, or another thread could meet the old value under the new host.
            var fresh = new Entry(host, first());
            return Interlocked.CompareExchange(ref entry, fresh, known) == known ? fresh : Current;
        }
    }

    private sealed class Entry(Host host, T value)
    {
        public Host Host { get; } = host;

        public T Value { get; set; } = value;
    }
}
