using Driftrow.Engine.Ui;

namespace Driftrow.Engine.Headless;

public sealed partial class HeadlessApp
{
    /// <inheritdoc cref="Ui.ScreenText"/>
    public string ScreenText => Ui.ScreenText.Read();

    /// <summary>Presses what reads or is named so, as a player's pointer would.</summary>
    public void ClickOn(string text) => Click(Ui.ScreenText.PlaceOf(text));
}
