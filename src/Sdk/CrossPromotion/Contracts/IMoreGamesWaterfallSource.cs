namespace Norvella.CrossPromo;

/// <summary>A queue source that also fetches the More Games catalogue.</summary>
public interface IMoreGamesWaterfallSource
{
    void AttachMoreGamesController(IMoreGamesController? controller);
}
