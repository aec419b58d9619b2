using System.Text;

namespace Driftrow.Engine.Ui;

/// <summary>Escapes and strips the tags of rich text.</summary>
public static class RichText
{
    /// <summary>Escapes text so that none of it is parsed as a tag.</summary>
    public static string Escape(string text) => text.Replace("<", "<lt>");

    /// <summary>The text without its tags; a break becomes a new line.</summary>
    public static string Strip(string text)
    {
        if (!text.Contains('<'))
            return text;
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '<' || !RichTextTag.TryRead(text.AsSpan(i), out var tag, out var length))
            {
                plain.Append(text[i]);
                continue;
            }

            if (tag.Name is "br")
                plain.Append('\n');
            if (tag.Name is "lt")
                plain.Append('<');
            i += length - 1;
        }

        return plain.ToString();
    }
}
