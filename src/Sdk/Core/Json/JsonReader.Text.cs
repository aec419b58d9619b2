using System.Globalization;
using System.Text;

namespace Norvella.Serialization.Json;

internal sealed partial class JsonReader
{
    private string ReadQuoted()
    {
        var start = ++position;
        var end = text.AsSpan(start).IndexOfAny('"', '\\');
        if (end >= 0 && text[start + end] == '"')
        {
            position = start + end + 1;
            return text.Substring(start, end);
        }

        var unescaped = new StringBuilder();
        while (position < text.Length)
        {
            var character = text[position++];
            if (character == '"')
                return unescaped.ToString();
            unescaped.Append(character == '\\' ? ReadEscape() : character);
        }

        throw UnexpectedEndError();
    }

    private char ReadEscape()
    {
        if (position >= text.Length)
            throw UnexpectedEndError();
        var character = text[position++];
        return character switch
        {
            '"' or '\\' or '/' => character,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => ReadUnicodeEscape(),
            _ => throw new InvalidJsonFormatException(
                $"The incoming character '{character}' ({(int)character}) is not a valid escaped character!"
            ),
        };
    }

    private char ReadUnicodeEscape()
    {
        if (position + 4 > text.Length)
            throw UnexpectedEndError();
        var digits = text.AsSpan(position, 4);
        if (!ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code))
        {
            throw new InvalidJsonFormatException($"The incoming unicode sequence '0x{digits}' can not be parsed to an integer!");
        }

        position += 4;
        return (char)code;
    }
}
