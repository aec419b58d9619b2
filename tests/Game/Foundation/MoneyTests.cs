/*
 * Checks how amounts of money are written, stored and shown. The German culture of the base class
 * would swap commas and points if the formatting followed the machine. Changes go through
 * Currencies.money, and the tests compare its amount, its event and the text in Preferences. The
 * last test adds a label with a display and watches it frame by frame.
 */
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Foundation;

public sealed class MoneyTests : GermanApp
{
    /// <summary>
    /// The unit is chosen before rounding, so 999999 gives 1000k and 999.7 gives 1,000 without a
    /// unit. Halves go to the even digit: 1.225 becomes 1.22 and 1.235 becomes 1.24. Negative
    /// amounts are written out, -0.2 loses its minus, and beyond Nod the number just grows.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(999.7, "1,000")]
    [InlineData(-12345, "-12,345")]
    [InlineData(-0.2, "0")]
    [InlineData(1000, "1k")]
    [InlineData(1234567, "1.23M")]
    [InlineData(999999, "1000k")]
    [InlineData(1235, "1.24k")]
    [InlineData(1225, "1.22k")]
    [InlineData(1e60, "1Nod")]
    [InlineData(5e63, "5000Nod")]
    public void Numbers_are_short_in_every_language(double value, string expected) => Assert.Equal(expected, Currency.Format(value));

    [Fact]
    public void Decimals_and_symbol_are_a_matter_of_choice()
    {
        Assert.Equal("$1.5k", Currency.Format(1500, useSymbol: true));
        Assert.Equal("2k", Currency.Format(1500, decimalPlaces: 0));
    }

    [Fact]
    public void Every_change_is_rounded_up_and_stored()
    {
        var changes = 0;
        Currencies.money.onChanged.Add(() => changes++);
        Currencies.money.Set(100);
        // 100.2 is rounded up to 101, and 101 - 10.5 = 90.5 to 91. The event counts three changes,
        // since the last call asks for none.
        Currencies.money.Add(0.2);
        Assert.Equal(101, Currencies.money.amount);
        Currencies.money.Add(-10.5);
        Currencies.money.Add(0, noEvent: true);

        Assert.Equal((91, 3, "91"), (Currencies.money.amount, changes, Preferences.GetText("money")));
        Assert.True(Currencies.money.CanAfford(90.5));
        Assert.False(Currencies.money.CanAfford(91.5));
    }

    [Fact]
    [ExpectsError("is no number", "money can't become")]
    public void A_damaged_amount_reads_as_0_and_stays_until_a_real_change()
    {
        Preferences.SetText("money", "lots");
        Assert.Equal(0, Currencies.money.amount);
        // Neither NaN nor infinity may reach the store, so the damaged text is still there
        // afterwards. The 5 is then added to the 0 that this text reads as.
        Currencies.money.Add(double.NaN);
        Currencies.money.Add(double.PositiveInfinity);
        Assert.Equal("lots", Preferences.GetText("money"));
        Currencies.money.Add(5);
        Assert.Equal("5", Preferences.GetText("money"));
    }

    [Theory]
    [InlineData(UIBaseCurrencyDisplay.NumberBehaviour.INSTANT, false)]
    [InlineData(UIBaseCurrencyDisplay.NumberBehaviour.COUNT_WHEN_ADDING, true)]
    [InlineData(UIBaseCurrencyDisplay.NumberBehaviour.COUNT_WHEN_SPENDING, false)]
    [InlineData(UIBaseCurrencyDisplay.NumberBehaviour.COUNT_BOTH, true)]
    public void A_display_follows_at_once_or_counts(UIBaseCurrencyDisplay.NumberBehaviour behaviour, bool counts)
    {
        var root = new SceneObject("money");
        var label = new SceneObject("label", root.Transform).Add<Label>();
        root.Add<UIMoneyDisplay>(display => display.numberBehaviour = behaviour);
        // The display gets two frames with the old amount first, so that the 1000 is a change for
        // it.
        App.Step(2);
        Currencies.money.Set(1000);
        App.Step();
        // After one frame a counting display has come about a sixth of the way, while the others
        // already show the full amount. Five seconds later all four agree.
        Assert.Equal(counts ? "167" : "1k", label.Text);
        App.Run(5);
        Assert.Equal("1k", label.Text);
    }
}
