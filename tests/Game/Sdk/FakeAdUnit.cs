/*
 * Plays an ad unit whose course a test decides. Show stores the callback and the placement and
 * returns at once; the ad goes on until End hands a result to that callback. Readiness is a flag
 * that GetReady raises together with the Ready event. Preparing and initializing do nothing.
 */
using Norvella.Advertisements;

namespace Driftrow.Tests;

internal abstract class FakeAdUnit<T> : IAdUnitController<T>
    where T : class, IAdResult
{
    private Action<T>? waiting;
    private Action? ready;

    public event Action? Ready
    {
        add => ready += value;
        remove => ready -= value;
    }

    /// <summary>
    /// Takes subscribers without keeping them, as do the other events with empty accessors, so code
    /// that relies on them hears nothing.
    /// </summary>
    public event Action? PrepareFailed
    {
        add { }
        remove { }
    }

    public event Action? WillShow
    {
        add { }
        remove { }
    }

    public event Action? Showing
    {
        add { }
        remove { }
    }

    public event Action? ShowFailed
    {
        add { }
        remove { }
    }

    public event Action? Clicked
    {
        add { }
        remove { }
    }

    public event Action<T>? Finished
    {
        add { }
        remove { }
    }

    public string? Placement { get; private set; }

    /// <summary>
    /// True from the start. Show doesn't look at it, so keeping to it is up to the caller.
    /// </summary>
    public bool IsReady { get; set; } = true;

    public bool IsShowing { get; protected set; }

    /// <summary>Whether a show throws.</summary>
    public bool IsBroken { get; set; }

    /// <summary>How many listen for the unit to get ready.</summary>
    public int Listeners => ready?.GetInvocationList().Length ?? 0;

    public AdState State => AdState.Default;

    public Action<AdState>? StateChanged { get; set; }

    public Action<bool>? AvailabilityChanged { get; set; }

    public IAdUnitProvider<T>? CurrentProvider => null;

    public IReadOnlyList<IAdUnitProvider<T>> Providers => [];

    public void GetReady()
    {
        // Set before the event, so that a listener that checks IsReady finds it true.
        IsReady = true;
        ready?.Invoke();
    }

    public void End(T result)
    {
        // Cleared before the callback, so that the code called back finds the ad over and can show
        // the next one.
        IsShowing = false;
        waiting?.Invoke(result);
    }

    public void Show(Action<T>? resultCallback, string? placement)
    {
        // Thrown before anything is stored, so the callback, the placement and IsShowing stay as
        // the show before left them.
        if (IsBroken)
            throw new InvalidOperationException("broken ad");
        waiting = resultCallback;
        Placement = placement;
        IsShowing = true;
    }

    public void Show(Action<T>? resultCallback) => Show(resultCallback, "default");

    public void Show(string? placement) => Show(null, placement);

    public void Show() => Show(null, "default");

    public void Initialize() { }

    public void Initialize(List<IAdUnitProvider<T>> suppliedProviders, ISelector<T>? selector) { }

    public void Deinitialize() { }

    public void Prepare(Action<bool>? prepareCallback, string? placement) { }

    public void Prepare(Action<bool>? prepareCallback) { }

    public void Prepare(string? placement) { }

    public void Prepare() { }
}
