/// <summary>Logs in with a code of the game services; an integrity login links them to the player of a device login.</summary>
public class PE_Login_Post(string authCode, string token, bool isIntegrityLogin) : ServerPost
{
    public string code = authCode;
    public string gameId = KyrraSettings._GameID;
    public string integrityToken = token;

    public PE_Login_Post()
        : this("", "", false) { }

    public override string GetRequestURL() => isIntegrityLogin ? "auth/googlePlay/integrity" : "auth/googlePlay";
}
