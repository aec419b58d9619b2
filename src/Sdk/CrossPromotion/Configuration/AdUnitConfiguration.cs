namespace Norvella.CrossPromo;

/// <summary>The settings that every cross-promotion ad unit has.</summary>
public class AdUnitConfiguration
{
    /// <summary>The placement for callers that name none, and the queue whose selector data the unit takes.</summary>
    public string defaultPlacementIdentifier = "default";

    /// <summary>How many download rounds each queue starts when its data arrives.</summary>
    public int adsDownloadedInAdvance = 1;
}
