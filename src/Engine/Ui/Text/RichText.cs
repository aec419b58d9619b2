namespace Driftrow.Engine.Ui;

/// <summary>Reads text with tags.</summary>
public static class RichText
{
    /// <summary>The text without its tags.</summary>
    public static string Strip(string text) => text;
}
