namespace Norvella.CrossPromo;

public sealed class MoreGamesController : AdUnitControllerBase, IMoreGamesController
{
    public override AdUnit SupportedAdUnit => AdUnit.MoreGames;

    public void SetMoreGamesData(string? contentUrl, Dictionary<string, IAdInfo>? adInfos)
    {
    }

    public void SetClickTarget(IClickTarget? clickTarget)
    {
    }
}
