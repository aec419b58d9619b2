/// <summary>The page that links a social-network account.</summary>
public class LinkAccountFacebook : ServerGet
{
    public string link_url = "";

    public override string GetRequestURL() => "auth/facebook";
}
