using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Widgets;

/// <summary>A button that says what it does and what it costs.</summary>
public sealed class PriceButton : Button
{
    private Label title = null!;
    private Label price = null!;
    private Image currency = null!;

    /// <summary>For those who write prices themselves.</summary>
    public Label PriceLabel => price;

    public SceneObject CurrencyIcon => currency.Object;

    /// <summary>What the button does.</summary>
    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>What it costs, as it is written; nothing for free.</summary>
    public string Price
    {
        get => price.Text;
        set
        {
            price.Text = value;
            currency.Object.SetActive(value != "");
        }
    }

    public static PriceButton Of(string title, string price, Action? clicked, string? icon = null, string currency = "coin", ButtonLook? look = null)
    {
        var button = Make<PriceButton>(title);
        button.ButtonLook = look ?? Style.Green;
        if (clicked != null) button.Clicked.Wire(clicked);
        var text = Style.On(button.ButtonLook);
        return button.Filled(
            icon == null ? null : Picture(Icons.Of(icon), 92),
            Text(title, text).With(t => t.Wraps = false).Out(out button.title),
            Text(price, text).With(t => t.Wraps = false).Out(out button.price),
            Picture(Icons.Of(currency), 76).Out(out button.currency));
    }
}
