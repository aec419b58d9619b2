/// <summary>The player's currencies.</summary>
public static class Currencies
{
    /// <summary>
    /// The three currencies are created together and kept per host, so that callers share one
    /// cached amount and one list of listeners for each.
    /// </summary>
    private static readonly PerHost<(Money Money, Gems Gems, Energy Energy)> currencies = new(static () =>
        (new Money(), new Gems(), new Energy())
    );

    public static Money money => currencies.Value.Money;

    public static Gems gems => currencies.Value.Gems;

    public static Energy energy => currencies.Value.Energy;
}
