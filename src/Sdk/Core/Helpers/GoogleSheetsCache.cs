using Norvella.Serialization.Json;

namespace Norvella.Google.Sheets;

/// <summary>Where a designer keeps a node's values in a spreadsheet.</summary>
public sealed class GoogleSheetsCache
{
    public string url = "";
    public string[]? sheetsNames;

    /// <summary>One for each name.</summary>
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
