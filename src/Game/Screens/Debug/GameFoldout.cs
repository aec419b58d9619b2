using Norvella.TesterGUI;

/// <summary>The game's own page of the tester panel.</summary>
public sealed class GameFoldout : ITesterGUIFoldout
{
    public string Name => "Game";

    public void FillContent(IElementFactory factory) => factory.AddButton("Reset Game…", ShowResetScreen);

    private static void ShowResetScreen()
    {
        // The screen is the game's, and would lie below the panel.
        Norvella.Core.GetService<ITesterGUIService>()?.Hide();
        UIDebugScreen.instance?.Show();
    }
}
