/// <summary>A row that shows one active quest.</summary>
public sealed class UIQuest : Component
{
    public Image icon = null!;
    public Label title = null!;
    public Label progress = null!;
    public Color uncompleteNumberColor = Color.White;
    public Color completeNumberColor = Color.White;

    [SetAtRuntime]
    public Quest quest = null!;

    public void Init(Quest quest)
    {
        this.quest = quest;
        Refresh();
        quest.onProgress.Add(Refresh);
        // Progress is clamped to the target only after <c>onProgress</c>, so refresh again.
        quest.onProgressComplete.Add(Refresh);
    }

    public void Refresh()
    {
        icon.Sprite = quest.icon;
        title.Text = quest.title;
        progress.Text = quest.progressString;
        progress.Color = quest.completed ? completeNumberColor : uncompleteNumberColor;
    }

    protected override void OnDestroyed()
    {
        quest?.onProgress.Remove(Refresh);
        quest?.onProgressComplete.Remove(Refresh);
    }
}
