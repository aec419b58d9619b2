/// <summary>Reports an event whose parameters are the fields of a structure.</summary>
public class FireEventPost<T>(FireEvent_Post.EventType type, T value) : FireEvent_Post(type, null, false)
    where T : struct
{
    public T data = value;

    public FireEventPost()
        : this(EventType.JOIN_TWITTER, new T()) { }

    public override JsonNode GetRequestBody()
    {
        var body = base.GetRequestBody();
        body["parameters"] = RecordJson.Write(data);
        EngineLog.Info("Checking Parametered JSON:" + body.ToText(indented: true));
        return body;
    }
}
