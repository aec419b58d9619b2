namespace Norvella.CrossPromo;

/// <summary>An ad that shows several games at once.</summary>
public interface ISplitAd
{
    void Click(string appId, List<string> clickEndpoints);

    void Impress(string appId, List<string> impressionEndpoints);
}
