using System.Globalization;

namespace KyrraSDK;

/// <summary>One quest of the player's fractional prize.</summary>
public class UserQuest : ServerGetListItem, IGetList
{
    /// <summary>The quest's one-based position in its chain.</summary>
    public double order;

    public string fractionalPrizeId = "";
    public string createdAt = "";
    public string updatedAt = "";
    public bool completed;
    public bool active;
    public string completedAt = "";
    public List<UserTask> tasks = [];

    public readonly Driftrow.Engine.EventList ViewTasksEvent = new();

    /// <summary>
    /// The completion time in UTC; <see cref="DateTime.MinValue"/> when <see cref="completedAt"/> is empty or cannot be parsed.
    /// </summary>
    public DateTime CompletedDate =>
        DateTime.TryParseExact(
            completedAt,
            "yyyy-MM-dd'T'HH:mm:ss.fff'Z'",
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        )
            ? date
            : DateTime.MinValue;

    private int CompletedTasks => tasks.Count(static task => task.completed);

    /// <summary>The quest's position, counted from 0.</summary>
    public override string GetID() => $"{order - 1}";

    /// <summary>0 locked, 1 active, 2 completed.</summary>
    public override int Get_State() =>
        active ? 1
        : completed ? 2
        : 0;

    public bool Get_IsActive() => active;

    public bool Get_IsComplete() => completed;

    public bool Get_IsLocked() => !active && !completed;

    public string Get_TaskCompletionProgressString() => $"{CompletedTasks}/{tasks.Count} tasks";

    /// <summary>The fraction of completed tasks, from 0 to 1; NaN for a quest without tasks.</summary>
    public float Get_TaskProgressPercentage() => (float)CompletedTasks / tasks.Count;

    public string Get_CompletedDateString() => CompletedDate.ToString(CultureInfo.CurrentCulture);

    public string Get_MissionNameString() => $"Mission {order}";

    public string Get_MissionInProgressString() => $"Mission {order} is in progress";

    public string Get_TempString() => "Temp";

    public List<object> GetObjectList() => [.. tasks];

    public UserTaskList Get_UserTaskList() => new() { quests = tasks };

    public Void CallViewTasksEvent()
    {
        Buffer<UserFractionalPrizeList>();
        ViewTasksEvent.Invoke();
        return Void.ReturnValue;
    }
}
