using Driftrow.Tests.Storage;

namespace Driftrow.Tests;

/// <summary>What this assembly does when a test starts it as a program.</summary>
internal static class SecondProcess
{
    private static void Main(string[] arguments) => SteadyWriter.Run(folder: arguments[0]);
}
