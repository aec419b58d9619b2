/// <summary>One offer of the earn page.</summary>
public class EarnItem : ServerGetListItem
{
    /// <summary>
    /// The field names are the JSON keys of an offer, so renaming one cuts it off from the
    /// response.
    /// </summary>
    public string storeId = "";
    public string trackingType = "";
    public string currencyNameSingular = "";
    public string currencyNamePlural = "";

    /// <summary>The earn page sorts its offers by this.</summary>
    public double networkEpc;

    public string icon = "";
    public string name = "";
    public string trackingUrl = "";
    public string instructions = "";
    public string disclaimer = "";
    public string description = "";
    public string shortDescription = "";
    public string category1 = "";
    public string category2 = "";
    public double amount;
    public string startDateTime = "";
    public string endDateTime = "";
    public bool isMultiReward;
    /// <summary>
    /// Starts as an empty list, so it can be looped over when the response lacks the key.
    /// </summary>
    public List<Country> countries = [];
    public List<string> devices = [];
    public bool cellular;
    public bool wifi;
    /// <summary>
    /// These flags describe the offer; the request in EarnList asks for platform=android regardless
    /// of them.
    /// </summary>
    public bool android;
    public bool ios;
    public bool web;
    public bool completed;

    /// <summary>
    /// A plain nested class without the record base, which is why it declares its own id.
    /// </summary>
    public class Country
    {
        public string id = "";
        public string code = "";
        public string name = "";
    }
}
