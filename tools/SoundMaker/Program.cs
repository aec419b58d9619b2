using System.IO;
using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Writes the game's sounds to a folder and prints their measurements.</summary>
internal static class Program
{
    private const double HighestPeak = -3;

    private static void Main(string[] arguments)
    {
        var folder = arguments.FirstOrDefault() ?? Path.Combine("assets", "sounds");
        Directory.CreateDirectory(folder);
        Console.WriteLine($"{"", -20}{"seconds", 8}{"loudness", 10}{"peak", 8}{"RMS Hz", 11}{">5 kHz %", 9}");
        foreach (var (name, loudness, recipe) in SoundCatalog.Effects())
        {
            // Each sound has its own seed, so that changing one recipe leaves the other files unchanged.
            var sound = recipe(new Random(name.Sum(character => character * 31))).FadeInOut(0.0005, 0.04);
            Normalize(sound, loudness);
            WavWriter.Write(Path.Combine(folder, name + ".wav"), sound);
            Report(name, sound);
        }

        WriteAmbience(folder);
    }

    /// <summary>Writes the ambient loop: the sea mixed with the music.</summary>
    private static void WriteAmbience(string folder)
    {
        var random = new Random(7);
        var seconds = WavWriter.LoopSeconds(Music.Seconds);
        var (left, right) = Music.Generate(random, seconds);
        left.Add(SeaAmbience.Generate(random, seconds), 0, SoundCatalog.SeaGain);
        right.Add(SeaAmbience.Generate(random, seconds), 0, SoundCatalog.SeaGain);
        var gain = Math.Pow(10, (SoundCatalog.AmbienceLoudness - SoundMetrics.Of(left).Loudness) / 20);
        WavWriter.WriteLoop(Path.Combine(folder, "ambient.wav"), left.Gain(gain), right.Gain(gain));
        Report("ambient, left", left);
        Report("ambient, right", right);
    }

    /// <summary>Scales a sound to the target loudness, or less if its peak would exceed <see cref="HighestPeak"/>.</summary>
    private static void Normalize(Track sound, double loudness)
    {
        var metrics = SoundMetrics.Of(sound);
        var change = Math.Min(loudness - metrics.Loudness, HighestPeak - metrics.Peak);
        sound.Gain(Math.Pow(10, change / 20));
    }

    private static void Report(string name, Track sound)
    {
        var (loudness, peak, frequency, highPercent) = SoundMetrics.Of(sound);
        Console.WriteLine($"{name, -20}{sound.Seconds, 8:0.00}{loudness, 10:0.0}{peak, 8:0.0}{frequency, 11:0}{highPercent, 9:0.0}");
    }
}
