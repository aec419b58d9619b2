/// <summary>The query of a request that links an account.</summary>
public class RedirectLinkQuery : GetQuery
{
    public string redirect_link = "";
    public string userId = "";
}
