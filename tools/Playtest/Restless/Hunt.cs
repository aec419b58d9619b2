using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO;

namespace Driftrow.Playtest.Restless;

/// <summary>Lets the restless player play a range of seeds, and prints each result and what was met in all.</summary>
internal static class Hunt
{
    private const string Heading = "Met:";

    /// <summary>Several seeds share a process, so that the game is not compiled anew for each.</summary>
    private const int MostSeedsPerProcess = 13;

    /// <returns>Whether no run met a fault.</returns>
    public static bool Run(int first, int last, bool traces = false)
    {
        var encounters = new Encounters();
        var faults = 0;
        var output = Console.Out;
        // The log would print the expected errors too.
        if (!traces)
            Console.SetOut(TextWriter.Null);
        for (var seed = first; seed <= last; seed++)
        {
            var run = new RestlessRun(seed);
            var fault = RestlessPlayer.Play(run, encounters, traces ? output.WriteLine : null);
            output.WriteLine(fault == null ? $"{run}: no fault" : $"FAULT {fault}");
            if (fault != null)
                faults++;
        }

        output.WriteLine($"{Heading}\n{encounters}");
        return faults == 0;
    }

    /// <summary>A process holds one running app, so each job is a process of its own.</summary>
    /// <inheritdoc cref="Run"/>
    public static bool RunInParallel(int first, int last, int jobs)
    {
        var encounters = new Encounters();
        var count = last - first + 1;
        var clean = 0;
        var batches = Enumerable.Range(first, count).Chunk(Math.Min(MostSeedsPerProcess, (count + jobs - 1) / jobs));
        Partitioner
            .Create(batches, EnumerablePartitionerOptions.NoBuffering)
            .AsParallel()
            .WithDegreeOfParallelism(jobs)
            .ForAll(seeds =>
            {
                using var job = Process.Start(
                    new ProcessStartInfo("dotnet", [typeof(Hunt).Assembly.Location, "hunt", $"{seeds[0]}", $"{seeds[^1]}"])
                    {
                        RedirectStandardOutput = true,
                    }
                )!;
                var lines = job.StandardOutput.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
                job.WaitForExit();
                lock (encounters)
                    clean += Report(lines, encounters);
            });
        Console.WriteLine($"{Heading}\n{encounters}\n{count} quarter hours, {count - clean} with a fault or not played");
        return clean == count;
    }

    /// <summary>Prints a job's results, adds up its encounters, and returns the number of its runs without a fault.</summary>
    private static int Report(string[] lines, Encounters encounters)
    {
        var results = lines.TakeWhile(static line => line != Heading).ToList();
        results.ForEach(Console.WriteLine);
        foreach (var count in lines.Skip(results.Count + 1).Select(static line => line.TrimStart().Split(' ', 2)))
            encounters.Add(count[1], int.Parse(count[0]));
        return results.Count(static line => line.EndsWith(": no fault", StringComparison.Ordinal));
    }
}
