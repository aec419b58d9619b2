using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO;

namespace Driftrow.Playtest.Restless;

/// <summary>Runs the restless player for a range of seeds, and prints each result and the total encounter counts.</summary>
internal static class SeedRunner
{
    private const string Heading = "Encounters:";

    /// <summary>Several seeds share a process, to save JIT compilation time.</summary>
    private const int MaxSeedsPerProcess = 13;

    /// <returns>True if no run found a fault.</returns>
    public static bool Run(int first, int last, bool printActions = false)
    {
        var encounters = new EncounterCounts();
        var faults = 0;
        var output = Console.Out;
        // The log would print the expected errors too.
        if (!printActions)
            Console.SetOut(TextWriter.Null);
        for (var seed = first; seed <= last; seed++)
        {
            var run = new RestlessRun(seed);
            var fault = RestlessPlayer.Play(run, encounters, printActions ? output.WriteLine : null);
            output.WriteLine(fault == null ? $"{run}: no fault" : $"FAULT {fault}");
            if (fault != null)
                faults++;
        }

        output.WriteLine($"{Heading}\n{encounters}");
        return faults == 0;
    }

    /// <summary>Runs the seeds in child processes, because a process can run only one app at a time.</summary>
    /// <inheritdoc cref="Run"/>
    public static bool RunInParallel(int first, int last, int jobs)
    {
        var encounters = new EncounterCounts();
        var count = last - first + 1;
        var passed = 0;
        var batches = Enumerable.Range(first, count).Chunk(Math.Min(MaxSeedsPerProcess, (count + jobs - 1) / jobs));
        Partitioner
            .Create(batches, EnumerablePartitionerOptions.NoBuffering)
            .AsParallel()
            .WithDegreeOfParallelism(jobs)
            .ForAll(seeds =>
            {
                using var job = Process.Start(
                    new ProcessStartInfo("dotnet", [typeof(SeedRunner).Assembly.Location, "hunt", $"{seeds[0]}", $"{seeds[^1]}"])
                    {
                        RedirectStandardOutput = true,
                    }
                )!;
                var lines = job.StandardOutput.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
                job.WaitForExit();
                lock (encounters)
                    passed += Report(lines, encounters);
            });
        Console.WriteLine($"{Heading}\n{encounters}\n{count} runs, {count - passed} failed or did not finish");
        return passed == count;
    }

    /// <summary>Prints a job's results, adds up its encounters, and returns the number of its runs without a fault.</summary>
    private static int Report(string[] lines, EncounterCounts encounters)
    {
        var results = lines.TakeWhile(static line => line != Heading).ToList();
        results.ForEach(Console.WriteLine);
        foreach (var count in lines.Skip(results.Count + 1).Select(static line => line.TrimStart().Split(' ', 2)))
            encounters.Add(count[1], int.Parse(count[0]));
        return results.Count(static line => line.EndsWith(": no fault", StringComparison.Ordinal));
    }
}
