namespace Norvella.CrossPromo;

/// <summary>Shows the page that lists several of the publisher's games.</summary>
public interface IMoreGamesController
{
    /// <param name="contentUrl">The address of the page.</param>
    /// <param name="adInfos">The page's games by bundle id.</param>
    void SetMoreGamesData(string? contentUrl, Dictionary<string, IAdInfo>? adInfos);

    void SetClickTarget(IClickTarget? clickTarget);
}
