namespace Norvella.CrossPromo;

/// <summary>The settings that every cross-promotion ad unit has.</summary>
public class AdUnitConfiguration
{
    /// <summary>The placement used when the caller passes none. The unit's selector data comes from the queue of this name.</summary>
    public string defaultPlacementIdentifier = "default";

    /// <summary>
    /// The number of upcoming games whose files each queue downloads when its data arrives. The "offline" queue always downloads all.
    /// </summary>
    public int adsDownloadedInAdvance = 1;
}
