/// <summary>Small helpers shared by the game.</summary>
public static partial class GameUtil
{
    /// <summary>
    /// Whether the pointer is over the UI, in which case the world should ignore it. A touch other than the primary pointer counts only in
    /// the frame in which it begins.
    /// </summary>
    public static bool IsPointerOverUi() =>
        UiInput.IsPointerOver
        || (Touches.Count > 0 && Touches.At(0) is { Phase: TouchPhase.Began } first && UiInput.HitsAt(first.Position).Count > 0);

    public static void SafeDestroy(EngineObject? target) => Scenes.Destroy(target);

    public static string CapitlizeFirstLetter(string text) => text.Length < 2 ? text : text[..1].ToUpper() + text[1..].ToLower();

    public static string PluralString(string text, int number)
    {
        if (number == 1)
            return text;
        return text + (text.EndsWith('s') ? "'s" : "s");
    }

    /// <summary>Placeholder for a world-space label in authoring tools; does nothing in the game.</summary>
    public static void GizmoString(string text, Vector3 worldPos, int fontSize, Color? colour = null) { }
}
