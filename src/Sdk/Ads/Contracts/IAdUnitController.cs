namespace Norvella.Advertisements;

/// <summary>Prepares and shows the ads of one ad unit, from any of its providers. Each callback is called once.</summary>
public interface IAdUnitController<T> : IAdUnitControllerBase, IAdStateChangeEvents<T>
    where T : class, IAdResult
{
    IAdUnitProvider<T>? CurrentProvider { get; }

    IReadOnlyList<IAdUnitProvider<T>> Providers { get; }

    void Prepare(Action<bool>? prepareCallback, string? placement);

    /// <summary>Shows an ad. During another show the call is ignored, and its callback receives the running show's result.</summary>
    void Show(Action<T>? resultCallback, string? placement);

    void Prepare(Action<bool>? prepareCallback);

    void Show(Action<T>? resultCallback);

    void Initialize(List<IAdUnitProvider<T>> suppliedProviders, ISelector<T>? selector);
}
