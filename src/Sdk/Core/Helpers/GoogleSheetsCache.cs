using Norvella.Serialization.Json;

namespace Norvella.Google.Sheets;

/// <summary>The location of the spreadsheet in which a designer edits a node's values.</summary>
public sealed class GoogleSheetsCache
{
    public string url = "";
    public string[]? sheetsNames;

    /// <summary>One id for each entry of <see cref="sheetsNames"/>.</summary>
    [FormerJsonKey("sheetsGUIDs")]
    public string[]? sheetsGuids;

    [FormerJsonKey("preferedSheet")]
    public string preferredSheet = "";

    public string PreferredSheetGuid
    {
        get
        {
            if (sheetsNames == null || sheetsGuids == null)
                return "";
            var index = Array.IndexOf(sheetsNames, preferredSheet);
            return index >= 0 && index < sheetsGuids.Length ? sheetsGuids[index] : "";
        }
    }
}
