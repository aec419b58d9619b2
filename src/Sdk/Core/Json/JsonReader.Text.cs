using System.Globalization;
using System.Text;

namespace Norvella.Serialization.Json;

internal sealed partial class JsonReader
{
    private string ReadQuoted()
    {
        var start = ++at;
        var end = text.AsSpan(start).IndexOfAny('"', '\\');
        if (end >= 0 && text[start + end] == '"')
        {
            at = start + end + 1;
            return text.Substring(start, end);
        }

        var unescaped = new StringBuilder();
        while (at < text.Length)
        {
            var letter = text[at++];
            if (letter == '"')
                return unescaped.ToString();
            unescaped.Append(letter == '\\' ? ReadEscape() : letter);
        }

        throw EndsEarly();
    }

    private char ReadEscape()
    {
        if (at >= text.Length)
            throw EndsEarly();
        var letter = text[at++];
        return letter switch
        {
            '"' or '\\' or '/' => letter,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ReadCode(),
            _ => throw new InvalidJsonFormatException(
                $"The incoming character '{letter}' ({(int)letter}) is not a valid escaped character!"
            ),
        };
    }

    private char ReadCode()
    {
        if (at + 4 > text.Length)
            throw EndsEarly();
        var digits = text.AsSpan(at, 4);
        if (!ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
        {
            throw new InvalidJsonFormatException($"The incoming unicode sequence '0x{digits}' can not be parsed to an integer!");
        }

        at += 4;
        return (char)code;
    }
}
