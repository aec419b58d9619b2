using System.Collections;

/// <summary>Shows short messages one after another.</summary>
public sealed class UITextPopUp : Component
{
    private const float SecondsPerMessage = 1;

    /// <summary>The template for one message; must contain a label.</summary>
    public Template textTemplate = null!;

    public readonly List<string> TextQueue = [];

    public static UITextPopUp? instance => SceneSingleton<UITextPopUp>.Current;

    public static void QueueText(string text)
    {
        if (instance is not { } popUp)
            return;
        popUp.TextQueue.Add(text);
        if (popUp.TextQueue.Count == 1)
            popUp.StartRoutine(popUp.textLoop());
    }

    public void CreateTextPopUp()
    {
        var shown = textTemplate.Build<Label>(Transform, label => label.Text = TextQueue[0]);
        TextQueue.RemoveAt(0);
        CInvoker.InvokeDelayed(() => Scenes.Destroy(shown.Object), SecondsPerMessage);
    }

    protected override void OnCreated() => SceneSingleton<UITextPopUp>.Current = this;

    // Disabling stops the routine, and messages left in the queue would keep it from restarting.
    protected override void OnDisabled() => TextQueue.Clear();

    private IEnumerator textLoop()
    {
        while (TextQueue.Count > 0)
        {
            yield return Wait.Seconds(SecondsPerMessage);
            CreateTextPopUp();
        }
    }
}
