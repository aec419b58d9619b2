namespace Driftrow.Engine.Web;

/// <summary>The named fields of a form, in the order they were added. A name may repeat.</summary>
public sealed class WebForm
{
    private readonly List<KeyValuePair<string, string>> fields = [];

    public IReadOnlyList<KeyValuePair<string, string>> Fields => fields;

    public void AddField(string name, string value) => fields.Add(new(name, value));
}
