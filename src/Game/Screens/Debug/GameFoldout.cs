using Norvella.TesterGUI;

/// <summary>The game's own page of the tester panel.</summary>
public sealed class GameFoldout : ITesterGUIFoldout
{
    public string Name => "Game";

    public void FillContent(IElementFactory factory) => factory.AddButton("Reset Game…", static () => UIDebugScreen.instance?.Show());
}
