namespace Norvella.Advertisements.Configuration;

/// <summary>Selectors as the configuration names them: the class's full name with the mark of its one type argument.</summary>
internal static class SelectorTypes
{
    public const string Pattern = "Norvella.Advertisements.Selectors.PatternSelector`1";
    public const string FirstReady = "Norvella.Advertisements.Selectors.FirstReadySelector`1";
    public const string CrossPromoFirst = "Norvella.Advertisements.Selectors.CrossPromoFirstSelector`1";

    public static string DefaultOf(Type resultType) =>
        resultType.Name switch
        {
            nameof(IAppOpenAdResult) => FirstReady,
            "IMoreGamesAdResult" => CrossPromoFirst,
            _ => Pattern,
        };
}
