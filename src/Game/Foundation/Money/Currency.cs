using System.Globalization;

/// <summary>Formats large numbers as short, culture-invariant text.</summary>
public static class Currency
{
    private static readonly string[] suffixes =
    [
        "k",
        "M",
        "B",
        "T",
        "Qd",
        "Qi",
        "Sx",
        "Sp",
        "Oc",
        "No",
        "Dc",
        "Ud",
        "Dd",
        "Td",
        "Qud",
        "Qid",
        "Sxd",
        "Spd",
        "Ocd",
        "Nod",
    ];

    /// <summary>1234567 is "1.23M"; below 1000 the whole number. The suffix is chosen before rounding: 999999 is "1000k".</summary>
    public static string Format(double value, double decimalPlaces = 2, bool useSymbol = false)
    {
        var symbol = useSymbol ? "$" : "";
        var suffix = GetSuffix(value);
        if (suffix.Length == 0)
            return symbol + FormatWhole(value);
        var steps = Math.Pow(10, decimalPlaces);
        var rounded = Math.Round(value / (GetSuffixMultiplier(suffix) / steps), MidpointRounding.ToEven) / steps;
        return symbol + rounded.ToString(CultureInfo.InvariantCulture) + suffix;
    }

    /// <summary>The suffix for a value; empty below 1000.</summary>
    public static string GetSuffix(double value)
    {
        for (var i = suffixes.Length - 1; i >= 0; i--)
        {
            if (value / Math.Pow(1000, i + 1) >= 1)
                return suffixes[i];
        }

        return "";
    }

    /// <summary>1000 for "k", a million for "M" and so on; 1 for an unknown suffix.</summary>
    public static double GetSuffixMultiplier(string suffix) => Math.Pow(1000, Array.IndexOf(suffixes, suffix) + 1);

    private static string FormatWhole(double value)
    {
        var text = value.ToString("n0", CultureInfo.InvariantCulture);
        return text == "-0" ? "0" : text;
    }
}
