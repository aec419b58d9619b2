namespace Norvella.Advertisements.Configuration;

/// <summary>Selector type names as written in the configuration: the full name with its generic arity suffix.</summary>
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
