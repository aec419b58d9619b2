/// <summary>A character's speech or thought bubble.</summary>
public sealed class CharacterDialog : Component
{
    public Animator anim = null!;
    public Label dialogText = null!;

    /// <summary>The typewriter effect that reveals the text.</summary>
    public Typewriter player = null!;

    public SceneObject speechQuip = null!;
    public List<SceneObject> dialogDots = [];
    public BaseCharacter? owner;
    public bool visible;
    public string dialog = "";

    /// <summary>The bubble's canvas. It is disabled while hidden, to save work, since every character has one.</summary>
    private Canvas? canvas;

    public enum DialogType
    {
        SPEECH = 0,
        THOUGHT = 1,
    }

    public bool hasCurrentThought => visible;

    /// <summary>The id of the hide timer. Character ids must be unique, or their bubbles would share a timer.</summary>
    private string TimerId => "DIALOG" + owner?.id;

    /// <param name="text">The text to show.</param>
    /// <param name="force">Whether to replace a line that is still showing.</param>
    /// <param name="seconds">How long the bubble stays, in seconds of real time.</param>
    /// <param name="type">Speech or thought bubble.</param>
    public void Show(string text, bool force, float seconds, DialogType type)
    {
        if (visible && !force)
            return;
        visible = true;
        if (canvas != null)
            canvas.Enabled = true;
        anim.Play("Show", 0);
        dialogText.Text = "";
        speechQuip.SetActive(type == DialogType.SPEECH);
        foreach (var dot in dialogDots)
            dot.SetActive(type == DialogType.THOUGHT);
        dialog = text;
        CInvoker.CancelInvoke(TimerId);
        this.After(seconds, Hide, TimerId);
    }

    /// <summary>Shows a line only if its id has never been shown before.</summary>
    /// <returns>Whether it was shown now.</returns>
    public bool ShowIfNotSeen(string id, string text, bool force, float seconds, DialogType type)
    {
        if (HasShownThought(id))
            return false;
        SetThoughtShown(id);
        Show(text, force, seconds, type);
        return true;
    }

    /// <summary>Shows lines one after the other, a second apart.</summary>
    public void ShowSeries(List<string> texts, Action? callback, bool force, float seconds, DialogType type)
    {
        if (texts.Count == 0)
        {
            callback?.Invoke();
            return;
        }

        for (var i = 0; i < texts.Count; i++)
        {
            var text = texts[i];
            this.After((seconds + 1) * i, () => Show(text, force, seconds, type));
        }

        if (callback != null)
            this.After((seconds + 1) * texts.Count, callback);
    }

    /// <inheritdoc cref="ShowIfNotSeen"/>
    public bool ShowSeriesIfNotSeen(string id, List<string> texts, Action? callback, bool force, float seconds, DialogType type)
    {
        if (HasShownThought(id))
            return false;
        SetThoughtShown(id);
        ShowSeries(texts, callback, force, seconds, type);
        return true;
    }

    public void Hide() => anim.Play("Hide", 0);

    public bool HasShownThought(string id) => Preferences.GetInt("dialog-" + id) == 1;

    public void SetThoughtShown(string id) => Preferences.SetInt("dialog-" + id, 1);

    /// <summary>Called by an animation event at the end of the show clip.</summary>
    public void OnShowAnimationFinished() => player.Write(dialog);

    /// <summary>Called by an animation event at the end of the hide clip.</summary>
    public void OnHideAnimationFinished()
    {
        visible = false;
        if (canvas != null)
            canvas.Enabled = false;
    }

    protected override void OnCreated()
    {
        owner = GetInParents<BaseCharacter>();
        canvas = Get<Canvas>();
        OnHideAnimationFinished();
    }

    // Disabling aborts a running hide animation, as when a mini-game deactivates the player, so finish it here.
    protected override void OnDisabled() => OnHideAnimationFinished();
}
