namespace KyrraSDK;

/// <summary>One unit of a prize.</summary>
public class VoucherData
{
    public string id = "";
}
