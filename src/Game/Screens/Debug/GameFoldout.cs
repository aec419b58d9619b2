using Norvella.BusinessLogic;
using Norvella.TesterGUI;

/// <summary>The game's own page of the tester panel.</summary>
public sealed class GameFoldout : ITesterGUIFoldout
{
    public string Name => "Game";

    public void FillContent(IElementFactory factory)
    {
        factory.AddButton("Reset Game…", ShowResetScreen);
        // The game sells nothing, so this is the only source of purchases.
        var price = factory.AddTextField("Price in USD", "4.99", onChanged: null);
        factory.AddButton("Report Purchase", () => Purchases.Report("tester_purchase", price.Value));
    }

    private static void ShowResetScreen()
    {
        // Hide the tester panel, which would cover the game's screen.
        Norvella.Core.GetService<ITesterGUIService>()?.Hide();
        UIDebugScreen.instance?.Show();
    }
}
