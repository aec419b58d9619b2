/// <summary>The player's currencies.</summary>
public static class Currencies
{
    private static readonly PerHost<(Money Money, Gems Gems, Energy Energy)> purse = new(static () =>
        (new Money(), new Gems(), new Energy())
    );

    public static Money money => purse.Value.Money;

    public static Gems gems => purse.Value.Gems;

    public static Energy energy => purse.Value.Energy;
}
