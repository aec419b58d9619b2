/// <summary>The bubble in which a character speaks or thinks.</summary>
public sealed class CharacterDialog : Component
{
    public Animator anim = null!;
    public Label dialogText = null!;
    public SceneObject speechQuip = null!;
    public List<SceneObject> dialogDots = [];
    public BaseCharacter? owner;
    public bool visible;
    public string dialog = "";

    public enum DialogType
    {
        SPEECH = 0,
        THOUGHT = 1,
    }

    public bool hasCurrentThought => visible;

    /// <param name="text">The line.</param>
    /// <param name="force">Whether it replaces a line that is still shown.</param>
    /// <param name="seconds">How long it stays, in real time.</param>
    /// <param name="type">Spoken or thought.</param>
    public void Show(string text, bool force, float seconds, DialogType type) { } // TODO

    public bool ShowIfNotSeen(string id, string text, bool force, float seconds, DialogType type) => false; // TODO

    public void ShowSeries(List<string> texts, Action? callback, bool force, float seconds, DialogType type) => callback?.Invoke(); // TODO

    public bool ShowSeriesIfNotSeen(string id, List<string> texts, Action? callback, bool force, float seconds, DialogType type) => false; // TODO

    public void Hide() { } // TODO

    public bool HasShownThought(string id) => Preferences.GetInt("dialog-" + id) == 1;

    public void SetThoughtShown(string id) => Preferences.SetInt("dialog-" + id, 1);

    public void OnShowAnimationFinished() { } // TODO

    public void OnHideAnimationFinished() => visible = false;
}
