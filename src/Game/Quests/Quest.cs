/// <summary>A task with a reward and saved progress.</summary>
public class Quest : Component
{
    private static readonly PerHost<List<Quest>> activeList = new(static () => []);
    private static readonly PerHost<EventList> listChanged = new(static () => new EventList());

    public string id = "";
    public int progressTargetValue;

    /// <summary>Whether the quest completes without talking to its character again.</summary>
    public bool autoComplete;

    public string title = "Collect Dinosaur Bones";
    public string progressPrefix = "";
    public string progressSuffix = " Bones";

    /// <summary>The icon of the requested item in the quest list.</summary>
    public Sprite? icon;

    public Reward reward = new();
    public bool active;
    public int progress;
    public readonly EventList onAssigned = new();
    public readonly EventList onProgress = new();
    public readonly EventList onProgressComplete = new();
    public readonly EventList onComplete = new();
    public readonly EventList onStartCompleted = new();
    public readonly EventList onCollectedReward = new();

    /// <summary>The active quests, in the order they were assigned.</summary>
    public static List<Quest> activeQuests => activeList.Value;

    public static EventList onActiveQuestListChanged => listChanged.Value;

    public bool completed => progress >= progressTargetValue;

    public bool completedAndCollected => completed && !active;

    public string progressString => $"{progressPrefix}{progress} / {progressTargetValue}{progressSuffix}";

    private string StorageKey => "quest." + id;

    public void Assign()
    {
        if (active || completed)
            return;
        active = true;
        OnAssigned();
        Save();
    }

    /// <summary>Adds progress, up to the target. Does nothing unless the quest is active.</summary>
    public void Progress(int amt)
    {
        if (!active || completed)
            return;
        progress += amt;
        OnProgress();
        if (completed)
        {
            progress = progressTargetValue;
            OnProgressComplete();
            if (autoComplete)
                Complete();
        }

        Save();
    }

    public void TryToComplete()
    {
        if (!completed)
            return;
        Complete();
        Save();
    }

    /// <summary>Resets the quest to unassigned, as on a prestige.</summary>
    public void ResetQuest()
    {
        progress = 0;
        active = false;
        activeQuests.Remove(this);
        Save();
    }

    public void Save() => Preferences.SetText(StorageKey, RecordJson.Write(new SaveData { progress = progress, active = active }));

    public virtual void OnAssigned()
    {
        activeQuests.Add(this);
        onActiveQuestListChanged.Invoke();
        onAssigned.Invoke();
    }

    public virtual void OnProgress() => onProgress.Invoke();

    public virtual void OnProgressComplete() => onProgressComplete.Invoke();

    public virtual void OnComplete()
    {
        activeQuests.Remove(this);
        onActiveQuestListChanged.Invoke();
        onComplete.Invoke();
        UIQuestRewardScreen.instance?.Show(reward, onCollectedReward.Invoke);
    }

    public virtual void OnStartCompleted() => onStartCompleted.Invoke();

    protected override void OnCreated()
    {
        var stored = Preferences.GetText(StorageKey);
        if (stored.Length > 0 && StoredText.TryRead<SaveData>(stored, out var data))
        {
            progress = Math.Max(0, data!.progress);
            active = data.active;
        }
        PrestigeManager.onPrestige.Add(ResetQuest);
    }

    protected override void OnStarted()
    {
        // A reward without a fixed amount depends on the owned tiles, so wait until all tiles have started.
        this.After(0, reward.Init);
        if (active)
            OnAssigned();
        if (completed)
            OnStartCompleted();
    }

    protected override void OnDestroyed()
    {
        PrestigeManager.onPrestige.Remove(ResetQuest);
        activeQuests.Remove(this);
    }

    private void Complete()
    {
        active = false;
        OnComplete();
    }

    public sealed class SaveData
    {
        public int progress;
        public bool active;
    }
}
