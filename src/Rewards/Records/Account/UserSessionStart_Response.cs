/// <summary>The response to a session-start report.</summary>
public class UserSessionStart_Response
{
    public string message = "";
}
