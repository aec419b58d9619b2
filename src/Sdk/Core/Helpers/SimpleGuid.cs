using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>Generates short alphanumeric identifiers, random or sequential.</summary>
public static class SimpleGuid
{
    private const string Alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public static string NewGuid(int length) =>
        string.Create(
            length,
            0,
            static (characters, _) =>
            {
                for (var i = 0; i < characters.Length; i++)
                    characters[i] = Alphabet[Chance.Next(0, Alphabet.Length)];
            }
        );

    public static string FirstGuid(int length) => new(Alphabet[0], length);

    /// <param name="previous">The identifier to increment.</param>
    /// <param name="maximumLength">The maximum length of the result; less than 1 for no limit.</param>
    /// <exception cref="InvalidOperationException">The next identifier would exceed the maximum length.</exception>
    public static string NextGuid(string? previous, int maximumLength = -1)
    {
        if (string.IsNullOrEmpty(previous))
            return FirstGuid(1);
        var last = previous.Length - 1;
        while (last >= 0 && previous[last] == Alphabet[^1])
            last--;
        if (last >= 0)
        {
            var next = Alphabet[Alphabet.IndexOf(previous[last], StringComparison.Ordinal) + 1];
            return previous[..last] + next + FirstGuid(previous.Length - last - 1);
        }

        if (maximumLength >= 1 && previous.Length >= maximumLength)
        {
            throw new InvalidOperationException("Unable to create next guid within provided length.");
        }

        return FirstGuid(previous.Length + 1);
    }

    /// <exception cref="InvalidOperationException">The previous identifier was the last of its length.</exception>
    public static string NextGuidOfLength(string? previous, int length) =>
        previous?.Length == length && length > 0 ? NextGuid(previous, length) : FirstGuid(length);
}
