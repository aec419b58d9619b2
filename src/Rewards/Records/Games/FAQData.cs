/// <summary>A question and its answer.</summary>
public class FAQData : ServerGetListItem
{
    /// <summary>
    /// The field names are the JSON keys; the accessors below return the fields unchanged, so a
    /// missing key gives an empty string.
    /// </summary>
    public string question = "";
    public string answer = "";
    public string description = "";
    public string status = "";
    public string category = "";

    public string Get_question() => question;

    public string Get_answer() => answer;

    public string Get_description() => description;

    public string Get_status() => status;

    public string Get_category() => category;
}
