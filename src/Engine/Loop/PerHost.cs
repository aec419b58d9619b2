namespace Driftrow.Engine;

/// <summary>
/// Where a static keeps its value: <c>static readonly PerHost&lt;int&gt; count = new(() =&gt; 3);</c>. Each host finds the
/// first value again, so that an app started a second time in one process knows nothing of the first.
/// </summary>
public sealed class PerHost<T>(Func<T> first)
{
    private Host? host;
    private T value = default!;

    public PerHost() : this(static () => default!) { }

    public T Value
    {
        get
        {
            Renew();
            return value;
        }
        set
        {
            Renew();
            this.value = value;
        }
    }

    private void Renew()
    {
        var current = Host.Current;
        if (ReferenceEquals(host, current)) return;
        host = current;
        value = first();
    }
}
