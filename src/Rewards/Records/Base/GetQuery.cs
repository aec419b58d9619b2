/// <summary>The query string of a GET request, built from public fields. Nothing is escaped.</summary>
public abstract class GetQuery
{
    public virtual string GetAsUrl() => string.Join('&', PublicFields.AsText(this).Select(static field => $"{field.Name}={field.Text}"));

    internal static string Append(string path, GetQuery? query) => query == null ? path : $"{path}?{query.GetAsUrl()}";
}
