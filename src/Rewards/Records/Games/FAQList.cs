/// <summary>The frequently asked questions.</summary>
public class FAQList : ServerGetList<FAQData>
{
    /// <summary>
    /// Must match the response's key, since a top-level array fills only a field named list.
    /// </summary>
    public List<FAQData> faqs = [];
    public double totalFaqs;

    public override string GetRequestURL() => "faqs";

    public override List<FAQData> GetList() => faqs;
}
