namespace Norvella.CrossPromo;

/// <summary>The settings that every cross-promotion ad unit has.</summary>
public class AdUnitConfiguration
{
    /// <summary>The placement used when the caller passes none. The unit's selector data comes from the queue of this name.</summary>
    public string defaultPlacementIdentifier = "default";

    /// <summary>How many download rounds each queue starts when its data arrives.</summary>
    public int adsDownloadedInAdvance = 1;
}
