/// <summary>The bubble in which a character speaks or thinks.</summary>
public sealed class CharacterDialog : Component
{
    public Animator anim = null!;
    public Label dialogText = null!;

    /// <summary>Writes the text into the label.</summary>
    public Typewriter player = null!;

    public SceneObject speechQuip = null!;
    public List<SceneObject> dialogDots = [];
    public BaseCharacter? owner;
    public bool visible;
    public string dialog = "";

    /// <summary>Switched off with nothing on it, since every character carries one.</summary>
    private Canvas? board;

    public enum DialogType
    {
        SPEECH = 0,
        THOUGHT = 1,
    }

    public bool hasCurrentThought => visible;

    /// <summary>Characters with equal ids would hide each other's bubbles.</summary>
    private string TimerId => "DIALOG" + owner?.id;

    /// <param name="text">The line.</param>
    /// <param name="force">Whether it replaces a line that is still shown.</param>
    /// <param name="seconds">How long it stays, in real time.</param>
    /// <param name="type">Spoken or thought.</param>
    public void Show(string text, bool force, float seconds, DialogType type)
    {
        if (visible && !force)
            return;
        visible = true;
        if (board != null)
            board.Enabled = true;
        anim.Play("Show", 0);
        dialogText.Text = "";
        speechQuip.SetActive(type == DialogType.SPEECH);
        foreach (var dot in dialogDots)
            dot.SetActive(type == DialogType.THOUGHT);
        dialog = text;
        CInvoker.CancelInvoke(TimerId);
        this.After(seconds, Hide, TimerId);
    }

    /// <summary>Shows a line once and for all.</summary>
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

    /// <summary>Called by the last moment of the show clip.</summary>
    public void OnShowAnimationFinished() => player.Write(dialog);

    /// <summary>Called by the last moment of the hide clip.</summary>
    public void OnHideAnimationFinished()
    {
        visible = false;
        if (board != null)
            board.Enabled = false;
    }

    protected override void OnCreated()
    {
        owner = GetInParents<BaseCharacter>();
        board = Get<Canvas>();
        OnHideAnimationFinished();
    }

    // The animator forgets a hide that is under way, as when a mini-game takes the player off the raft.
    protected override void OnDisabled() => OnHideAnimationFinished();
}
