namespace Norvella.CrossPromo;

/// <summary>Holds the promoted games of one ad unit and creates its ads.</summary>
public interface IAdUnitController
{
    /// <summary>Whether the unit has received its data.</summary>
    bool IsAvailable { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>Null when no ad is ready.</returns>
    IAd? GetAdForPlacement(string? placement);

    /// <summary>Adds the entries of one queue response.</summary>
    void SetWaterfallsData(List<WaterfallEntry> entries);

    /// <summary>Whether an ad is ready. The check selects the next ad of the placement's queue and starts downloads.</summary>
    bool IsAdAvailableForPlacement(string? placement);

    /// <summary>Moves the placement's queue to its next ad.</summary>
    void AdvanceQueue(string? placement);
}
