namespace Driftrow.Engine.Input;

/// <summary>The keyboard state in this step.</summary>
public static class Keys
{
    /// <summary>Whether the back key (Escape) was pressed in this step. False when it only leaves a focused text field.</summary>
    /// <remarks>False while a modal canvas is shown, which reads <see cref="Ui.Canvas.BackPressed"/>.</remarks>
    public static bool Back => State.BackWentDown && !State.IsCaptured;

    /// <summary>The text typed in this step, according to the keyboard layout.</summary>
    public static string Typed => State.Typed;

    /// <summary>Set by the UI while a text field has focus; letter keys then type text instead of steering.</summary>
    public static bool AreCapturedByText
    {
        get => State.IsTyping;
        set => State.IsTyping = value;
    }

    private static InputState State => Host.Current.Input;

    public static bool IsHeld(Key key) => State.Keys.IsHeld(key);

    public static bool WentDown(Key key) => State.Keys.IsHeld(key) && State.Keys.HasChanged(key);

    public static bool WentUp(Key key) => !State.Keys.IsHeld(key) && State.Keys.HasChanged(key);

    /// <summary>Whether the key was pressed or auto-repeated in this step; for moving the caret and deleting text.</summary>
    public static bool WentDownOrRepeated(Key key) => WentDown(key) || State.Keys.HasRepeated(key);
}
