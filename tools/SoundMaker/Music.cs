using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>
/// The background music: a slow, looping tune for kalimba, marimba and plucked strings, with long rests in which only the sea is heard.
/// </summary>
internal static class Music
{
    /// <summary>The approximate length, at 72 beats per minute.</summary>
    public const double Seconds = Bars * 4 * 60 / 72.0;

    private const int Bars = 40;
    private const int StepsPerBar = 8;

    /// <summary>
    /// Melody notation: a bar has eight steps, letters are notes, capitals are an octave higher, and a dot starts no new note.
    /// </summary>
    private const string ThemeA = "e.g..a.. g.e..... c.d..e.. d....... e.g..a.. C.a..... g.e..d.. c.......";
    private const string ThemeB = "a..C..a. g..e.... a..C..D. C....... E..C..a. g..d.... c..e..a. g.......";
    private const string Interlude = "........ ....g... ........ ..e.....";

    private const string ThemeAChords = "C A F G C A F C";
    private const string ThemeBChords = "F C F C A G F G";
    private const string InterludeChords = "C F C F";

    private static readonly Dictionary<char, double> notes = new()
    {
        ['c'] = 523.25,
        ['d'] = 587.33,
        ['e'] = 659.26,
        ['g'] = 783.99,
        ['a'] = 880.00,
        ['C'] = 1046.50,
        ['D'] = 1174.66,
        ['E'] = 1318.51,
    };

    /// <summary>Root, fifth and third of each chord, in hertz.</summary>
    private static readonly Dictionary<char, double[]> chordNotes = new()
    {
        ['C'] = [130.81, 196.00, 329.63],
        ['A'] = [110.00, 164.81, 261.63],
        ['F'] = [174.61, 261.63, 440.00],
        ['G'] = [196.00, 293.66, 392.00],
    };

    public static (Track Left, Track Right) Generate(Random random, double seconds)
    {
        var melody = string.Join(' ', Interlude, ThemeA, ThemeA, ThemeB, ThemeA, Interlude).Split(' ');
        var chords = string.Join(' ', InterludeChords, ThemeAChords, ThemeAChords, ThemeBChords, ThemeAChords, InterludeChords).Split(' ');
        var left = new Track(seconds);
        var right = new Track(seconds);
        var step = seconds / Bars / StepsPerBar;
        for (var bar = 0; bar < Bars; bar++)
        {
            var hasStrings = bar is >= 12 and < 28;
            for (var i = 0; i < StepsPerBar; i++)
            {
                var at = ((bar * StepsPerBar) + i) * step;
                if (notes.TryGetValue(melody[bar][i], out var note))
                    Play(Instruments.Kalimba(note, 1.6), at, 0.30, 0);
                if (bar is >= 4 and < 36)
                    Accompany(chordNotes[chords[bar][0]], i, at, hasStrings);
            }
        }

        return (Reverb.Apply(left, 0.5, isLoop: true), Reverb.Apply(right, 0.5, delayOffset: 0.0013, isLoop: true));

        void Accompany(double[] chord, int i, double at, bool hasStrings)
        {
            if (i == 0)
                Play(Instruments.Marimba(chord[0], 2.2), at, 0.30, 0);
            if (i == 5)
                Play(Instruments.Marimba(chord[1], 1.6), at, 0.16, 0);
            if (hasStrings && i % 2 == 1 && random.NextDouble() < 0.7)
                Play(Instruments.Pluck(chord[i % 4 == 1 ? 1 : 2], 1.1), at, 0.10, -0.25);
        }

        // Randomises timing and volume slightly, so that the notes sound hand-played.
        void Play(Track note, double at, double gain, double pan)
        {
            var time = at + (0.014 * random.NextDouble());
            var strength = gain * (0.8 + (0.3 * random.NextDouble()));
            left.AddWrapped(note, time, strength * (1 - pan));
            right.AddWrapped(note, time, strength * (1 + pan));
        }
    }
}
