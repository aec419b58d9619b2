namespace Norvella.CrossPromo;

/// <summary>Keeps the promoted games of one ad unit and hands out its ads.</summary>
public interface IAdUnitController
{
    /// <summary>Whether the unit has received its data.</summary>
    bool IsAvailable { get; }

    void Initialize();

    void Deinitialize();

    /// <returns>Null when no ad is ready.</returns>
    IAd? GetAdForPlacement(string? placement);

    /// <summary>Takes the entries of one queue response.</summary>
    void SetWaterfallsData(List<WaterfallEntry> entries);

    bool IsAdAvailableForPlacement(string? placement);

    /// <summary>Moves the placement's queue to its next ad.</summary>
    void AdvanceQueue(string? placement);
}
