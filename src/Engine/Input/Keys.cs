namespace Driftrow.Engine.Input;

/// <summary>The keyboard in this step.</summary>
public static class Keys
{
    /// <summary>The back key went down: what is open should close. While a text field has the focus, the key only leaves that.</summary>
    /// <remarks>False while a modal canvas is shown, which reads <see cref="Ui.Canvas.BackPressed"/>.</remarks>
    public static bool Back => State.BackWentDown && !State.IsCaptured;

    /// <summary>What was typed in this step, as the keyboard's layout writes it.</summary>
    public static string Typed => State.Typed;

    /// <summary>Set by the interface while a text field has the focus: letters are text then and steer nothing.</summary>
    public static bool AreCapturedByText
    {
        get => State.IsTyping;
        set => State.IsTyping = value;
    }

    private static InputState State => Host.Current.Input;

    public static bool IsHeld(Key key) => State.Keys.IsHeld(key);

    public static bool WentDown(Key key) => State.Keys.IsHeld(key) && State.Keys.HasChanged(key);

    public static bool WentUp(Key key) => !State.Keys.IsHeld(key) && State.Keys.HasChanged(key);

    /// <summary>It went down, or was held long enough to strike again: for moving and deleting in a text.</summary>
    public static bool WentDownOrRepeated(Key key) => WentDown(key) || State.Keys.HasRepeated(key);
}
