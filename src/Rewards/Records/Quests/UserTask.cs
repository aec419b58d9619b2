/// <summary>One task of a quest.</summary>
public class UserTask : ServerGetListItem
{
    public string questId = "";
    public string name = "";
    public string imageUrl = "";
    public string description = "";
    public string thumbnailUrl = "";
    public string taskUrl = "";
    public string actionName = "";
    public string gameName = "";
    public string createdAt = "";
    public string updatedAt = "";
    /// <summary>
    /// UserQuest counts the tasks with this flag for its progress: 2 of 4 set gives "2/4 tasks" and
    /// a fraction of 0.5.
    /// </summary>
    public bool completed;

    public string Get_Name() => name;

    public string Get_NameString() => name;

    public string Get_Description() => description;

    public string Get_ActionString() => actionName;

    public bool Get_IsComplete() => completed;

    public bool Get_IsNotComple() => !completed;

    public void Assign_TaskImage(RawImage rawImage) => AssignTextureToRawImage(imageUrl, rawImage);

    public void Assign_TaskThumbnail(RawImage rawImage) => AssignTextureToRawImage(thumbnailUrl, rawImage);

    /// <summary>
    /// Posts this task's id to the completeTask path. The outcome goes to the LogResponse callback,
    /// not to the caller, and completed is not changed here, so Get_IsComplete keeps its old answer
    /// on this record.
    /// </summary>
    public Void CompleteTask()
    {
        UserDataManager.Post(new CompleteFractionalTask_Post(this), LogResponse("Complete Task"));
        return Void.ReturnValue;
    }

    public Void CallViewTasksEvent() => Void.ReturnValue;

    public Void OpenTaskUrl() => Void.ReturnValue;
}
