namespace KyrraSDK.Auth;

/// <summary>A key with its value.</summary>
public class NodeDict
{
    public string key = "";
    public string value = "";
}
