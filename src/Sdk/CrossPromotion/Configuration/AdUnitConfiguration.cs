namespace Norvella.CrossPromo;

/// <summary>The settings that every cross-promotion ad unit has.</summary>
public class AdUnitConfiguration
{
    /// <summary>The placement used when the caller passes none. The unit's selector data comes from the queue of this name.</summary>
    public string defaultPlacementIdentifier = "default";

    /// <summary>
    /// How often each queue requests the files of its next game when its data arrives. Until those files are there, a repetition only moves
    /// them ahead of other downloads.
    /// </summary>
    public int adsDownloadedInAdvance = 1;
}
