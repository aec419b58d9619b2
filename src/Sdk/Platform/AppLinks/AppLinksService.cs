using Driftrow.Engine;

namespace Norvella.AppLinks;

/// <summary>Base class of the platforms' app link services. Stores the last link and raises its event.</summary>
public abstract class AppLinksService : CoreService, IAppLinksService
{
    public event Action<IAppLink, AppOpenTrigger>? AppOpenedWithAppLink;

    public IAppLink? AppLink { get; private set; }

    /// <returns>False when the text is not an absolute URI; the previous link is then kept.</returns>
    protected bool DecodeUniversalLink(string? link)
    {
        if (AppLinks.AppLink.Parse(link) is not { } address)
        {
            Log.WarningFormat("{0} :: Ignoring a link that is not an absolute address.", nameof(AppLinksService));
            return false;
        }

        AppLink = new AppLink(address);
        return true;
    }

    protected void OnLaunchAfterAppLink() => Guard.Raise(AppOpenedWithAppLink, AppLink!, AppOpenTrigger.Launch);

    protected virtual void OnOpenFromBackgroundWithAppLink() =>
        Guard.Raise(AppOpenedWithAppLink, AppLink!, AppOpenTrigger.BackFromBackground);
}
