namespace Norvella.Advertisements.Configuration;

public sealed class AdvertisementsAdUnitConfiguration
{
    public string adUnitName = "";

    /// <summary>The name, without namespace, of the result interface that identifies the ad unit.</summary>
    public string adUnitResultType = "";

    [TypeSelector(BaseType = typeof(ISelector<>))]
    public string selectorType = SelectorTypes.Pattern;

    /// <summary>Load an ad at the start.</summary>
    public bool autoPrepare = true;

    /// <summary>Load the next ad after each show.</summary>
    public bool autoPrepareOnFinished = true;
    public bool autoRetryOnPrepareFailed = true;

    internal bool AutoPrepareOnFinished => autoPrepare || autoPrepareOnFinished;

    internal bool AutoPrepareOnPrepareFailed => autoPrepare || autoRetryOnPrepareFailed;
}
