using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Widgets;

/// <summary>A button that shows a price.</summary>
public sealed class PriceButton : Button
{
    private Label price = null!;
    private Image currency = null!;

    /// <summary>The price label, for callers that set its text later.</summary>
    public Label PriceLabel => price;

    /// <summary>The coin icon; hide it when the label shows no price.</summary>
    public SceneObject CurrencyIcon => currency.Object;

    public static PriceButton Of(string price, Action? clicked, ButtonLook? look = null)
    {
        var button = Make<PriceButton>(price);
        button.ButtonLook = look ?? Style.Green;
        if (clicked != null)
            button.Clicked.AddPersistent(clicked);
        return button.WithChildren(
            Text(price, Style.On(button.ButtonLook)).With(t => t.Wraps = false).Out(out button.price),
            Picture(Icons.Of("coin"), 76).Out(out button.currency)
        );
    }
}
