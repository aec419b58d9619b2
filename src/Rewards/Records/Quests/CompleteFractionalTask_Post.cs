/// <summary>Completes one task of a quest.</summary>
public class CompleteFractionalTask_Post(UserTask completed) : ServerPost
{
    public UserTask task = completed;

    public CompleteFractionalTask_Post()
        : this(new UserTask()) { }

    /// <summary>
    /// Reads the id from the task at call time, because the request keeps a reference to the task,
    /// not a copy.
    /// </summary>
    public override string GetRequestURL() => "userFractionalPrizes/completeTask/" + RequestHandler.EscapeId(task.id);
}
