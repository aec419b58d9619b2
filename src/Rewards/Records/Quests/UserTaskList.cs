namespace KyrraSDK;

/// <summary>The tasks of one quest.</summary>
public class UserTaskList : ServerDataBaseClass, IGetList
{
    public List<UserTask> quests = [];

    public List<object> GetObjectList() => [.. quests];
}
