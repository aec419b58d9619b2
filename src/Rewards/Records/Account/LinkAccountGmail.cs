/// <summary>The page that links a mail account.</summary>
public class LinkAccountGmail : ServerGet
{
    public string link_url = "";

    public override string GetRequestURL() => "auth/google";
}
