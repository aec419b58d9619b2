/// <summary>Something to do for a reward, with stored progress.</summary>
public class Quest : Component
{
    private static readonly PerHost<List<Quest>> activeOnes = new(static () => []);
    private static readonly PerHost<EventList> listChanged = new(static () => new EventList());

    public string id = "";
    public int progressTargetValue;

    /// <summary>Whether it completes without another talk to its character.</summary>
    public bool autoComplete;

    public string title = "Collect Dinosaur Bones";
    public string progressPrefix = "";
    public string progressSuffix = " Bones";
    public Reward reward = new();
    public bool active;
    public int progress;
    public readonly EventList onAssigned = new();
    public readonly EventList onProgress = new();
    public readonly EventList onProgressComplete = new();
    public readonly EventList onComplete = new();
    public readonly EventList onStartCompleted = new();
    public readonly EventList onCollectedReward = new();

    /// <summary>In the order they became active.</summary>
    public static List<Quest> activeQuests => activeOnes.Value;

    public static EventList onActiveQuestListChanged => listChanged.Value;

    public bool completed => progress >= progressTargetValue;

    public bool completedAndCollected => completed && !active;

    public string progressString => $"{progressPrefix}{progress} / {progressTargetValue}{progressSuffix}";

    public void Assign() { } // TODO

    public void Progress(int amt) { } // TODO

    public void TryToComplete() { } // TODO

    public void ResetQuest() { } // TODO

    public void Save() { } // TODO

    public virtual void OnAssigned() { } // TODO

    public virtual void OnProgress() => onProgress.Invoke();

    public virtual void OnProgressComplete() => onProgressComplete.Invoke();

    public virtual void OnComplete() { } // TODO

    public virtual void OnStartCompleted() => onStartCompleted.Invoke();

    public sealed class SaveData
    {
        public int progress;
        public bool active;
    }
}
