/// <summary>A sample of a POST record with the default body.</summary>
public class ServerPostPublicFieldsTests : ServerPost
{
    public int intValue;
    public string StringValue = "";
    public float floatValue;

    public override string GetRequestURL() => "TestPost";
}
