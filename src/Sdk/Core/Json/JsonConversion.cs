using System.Globalization;

namespace Norvella.Serialization.Json;

/// <summary>Converts the text of a JSON scalar to a given type.</summary>
internal static class JsonConversion
{
    private static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    public static bool IsScalar(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsPrimitive
            || type.IsEnum
            || type == typeof(string)
            || type == typeof(decimal)
            || type == typeof(DateTime)
            || type == typeof(TimeSpan);
    }

    /// <summary>Converts a scalar. An invalid one is logged, and the type's default value is returned.</summary>
    /// <param name="text">The scalar's text.</param>
    /// <param name="type">The target type.</param>
    /// <param name="fieldName">The name of the target field, for the error message.</param>
    /// <param name="nullTreatment">Whether "null" is read as null or as a string.</param>
    public static object? Read(string? text, Type type, string fieldName, StringNullTreatment nullTreatment = StringNullTreatment.Default)
    {
        if (text == null || (text == JsonProperty.NullText && nullTreatment == StringNullTreatment.Default))
            return DefaultValue(type);
        if (TryParse(text, Nullable.GetUnderlyingType(type) ?? type, out var value))
            return value;
        Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", fieldName, text);
        return DefaultValue(type);
    }

    public static object? DefaultValue(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    public static bool TryParse(string text, Type type, out object? value)
    {
        value = null;
        if (type == typeof(string))
            value = text;
        else if (type.IsEnum)
            value = ParseEnum(text, type);
        else if (type == typeof(char))
            value = ParseChar(text);
        else if (type == typeof(bool))
            value = bool.TryParse(text, out var flag) ? flag : null;
        else if (type == typeof(DateTime))
            value = DateTime.TryParse(text, culture, out var time) ? time : null;
        else if (type == typeof(TimeSpan))
            value = TimeSpan.TryParse(text, culture, out var length) ? length : null;
        else
            value = ParseNumber(text, type);
        return value != null;
    }

    private static object? ParseNumber(string text, Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Single => Parse<float>(text, NumberStyles.Any),
            TypeCode.Double => Parse<double>(text, NumberStyles.Any),
            TypeCode.Decimal => Parse<decimal>(text, NumberStyles.Any),
            TypeCode.SByte => Parse<sbyte>(text),
            TypeCode.Byte => Parse<byte>(text),
            TypeCode.Int16 => Parse<short>(text),
            TypeCode.UInt16 => Parse<ushort>(text),
            TypeCode.Int32 => Parse<int>(text),
            TypeCode.UInt32 => Parse<uint>(text),
            TypeCode.Int64 => Parse<long>(text),
            TypeCode.UInt64 => Parse<ulong>(text),
            _ => null,
        };

    private static object? Parse<T>(string text, NumberStyles styles = NumberStyles.Integer)
        where T : struct, System.Numerics.INumberBase<T> => T.TryParse(text, styles, culture, out var number) ? number : null;

    private static object? ParseChar(string text) =>
        text.Length == 1 ? text[0]
        : Parse<ushort>(text) is ushort code ? (char)code
        : null;

    private static object? ParseEnum(string text, Type type)
    {
        if (long.TryParse(text, NumberStyles.Integer, culture, out var number))
            return Enum.ToObject(type, number);
        return Enum.IsDefined(type, text) ? Enum.Parse(type, text) : null;
    }
}
