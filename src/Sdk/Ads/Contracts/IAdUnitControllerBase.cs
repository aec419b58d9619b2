namespace Norvella.Advertisements;

/// <summary>The controller members that are common to all ad units. Calls without a placement use "default".</summary>
public interface IAdUnitControllerBase : IAdState
{
    bool IsReady { get; }

    bool IsShowing { get; }

    /// <summary>Called with the outcome of every preparation.</summary>
    Action<bool>? AvailabilityChanged { get; set; }

    void Initialize();

    void Deinitialize();

    void Prepare(string? placement);

    void Show(string? placement);

    void Prepare();

    void Show();
}
