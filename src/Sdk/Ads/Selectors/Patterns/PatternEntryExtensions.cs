/*
 * Converts between pattern characters and entries, for PatternEntryPlayer when it parses a pattern
 * and for code that needs the character of an entry.
 */
namespace Norvella.Advertisements.Selectors;

public static class PatternEntryExtensions
{
    public static PatternEntry ToPatternEntry(this char character)
    {
        switch (char.ToLowerInvariant(character))
        {
            case 'm':
                return PatternEntry.Mediation;
            case 'c':
                return PatternEntry.CrossPromotion;
            // Two letters share this entry, so 'o' comes back from GetChar as 'b'.
            case 'b' or 'o':
                return PatternEntry.Bidding;
            default:
                Log.ErrorFormat("Invalid pattern entry character \"{0}\".", character);
                // An unknown character is logged and still yields an entry, so the positions of
                // the others in the pattern do not shift.
                return PatternEntry.Invalid;
        }
    }

    public static char GetChar(this PatternEntry entry) =>
        entry switch
        {
            PatternEntry.Invalid => 'i',
            PatternEntry.Mediation => 'm',
            PatternEntry.CrossPromotion => 'c',
            PatternEntry.Bidding => 'b',
            _ => throw new ArgumentOutOfRangeException(nameof(entry), entry, null),
        };
}
