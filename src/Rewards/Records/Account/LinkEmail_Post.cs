/// <summary>Sets the player's e-mail address.</summary>
public class LinkEmail_Post(string address) : ServerPost
{
    public string email = address;

    public LinkEmail_Post()
        : this("") { }

    public override string GetRequestURL() => "linking/email";
}
