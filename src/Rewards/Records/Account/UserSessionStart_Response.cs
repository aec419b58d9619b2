/// <summary>The answer to the start of a session.</summary>
public class UserSessionStart_Response
{
    public string message = "";
}
