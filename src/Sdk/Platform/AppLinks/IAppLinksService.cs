namespace Norvella.AppLinks;

/// <summary>The links that opened the app, or reached it while it was running.</summary>
[ServiceIdentifyingType]
public interface IAppLinksService : ICoreService
{
    /// <summary>
    /// Raised for each link. For the launch link this happens during the service's start; later subscribers read <see cref="AppLink"/>.
    /// </summary>
    event Action<IAppLink, AppOpenTrigger>? AppOpenedWithAppLink;

    /// <summary>The last link; null until one has arrived.</summary>
    IAppLink? AppLink { get; }
}
