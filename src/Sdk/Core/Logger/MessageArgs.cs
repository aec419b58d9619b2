/*
 * Captures a log message unformatted, so that the cost of string.Format arises only when
 * GetMessage is called. Each constructor records in argsCount which fields it filled, and
 * GetMessage uses that to choose the matching overload.
 */
using System.Globalization;

namespace Norvella.FilteredLogger;

/// <summary>A format string and its arguments, formatted only when an output accepts the message.</summary>
public readonly struct MessageArgs
{
    /// <summary>
    /// Marks the array constructor in argsCount; it can't collide with the direct counts 0 to 3.
    /// </summary>
    private const short ArrayForm = short.MaxValue;

    private readonly string format;
    private readonly object? arg1;
    private readonly object? arg2;
    private readonly object? arg3;
    private readonly object?[]? parameters;
    private readonly short argsCount;

    public MessageArgs(string format) => this.format = format;

    public MessageArgs(string format, object? arg1)
        : this(format)
    {
        this.arg1 = arg1;
        argsCount = 1;
    }

    public MessageArgs(string format, object? arg1, object? arg2)
        : this(format, arg1)
    {
        this.arg2 = arg2;
        argsCount = 2;
    }

    public MessageArgs(string format, object? arg1, object? arg2, object? arg3)
        : this(format, arg1, arg2)
    {
        this.arg3 = arg3;
        argsCount = 3;
    }

    public MessageArgs(string format, object?[] parameters)
        : this(format)
    {
        this.parameters = parameters;
        argsCount = ArrayForm;
    }

    /// <summary>
    /// Without arguments the format is returned as it is, so a plain message that contains braces,
    /// such as "{x}", doesn't throw a FormatException. Numbers and dates are formatted the same
    /// under every system culture.
    /// </summary>
    public string GetMessage() =>
        argsCount switch
        {
            1 => string.Format(CultureInfo.InvariantCulture, format, arg1),
            2 => string.Format(CultureInfo.InvariantCulture, format, arg1, arg2),
            3 => string.Format(CultureInfo.InvariantCulture, format, arg1, arg2, arg3),
            ArrayForm => string.Format(CultureInfo.InvariantCulture, format, parameters!),
            _ => format,
        };
}
