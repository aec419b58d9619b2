using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Driftrow.Engine;
using Driftrow.Tests;
using Xunit.Sdk;

[assembly: LoggedErrorsFail]

namespace Driftrow.Tests;

/// <summary>
/// The engine logs errors and carries on. This makes each of them fail the test in which it happens, from the test class's
/// constructor to the quit of the app, unless an <see cref="ExpectsErrorAttribute"/> names it.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class LoggedErrorsFailAttribute : BeforeAfterTestAttribute
{
    private static readonly ConcurrentQueue<(string Text, string StackTrace)> errors = new();

    public override void After(MethodInfo test)
    {
        Host.Current.Quit();
        var expected = test.GetCustomAttributes<ExpectsErrorAttribute>()
            .Concat(test.ReflectedType!.GetCustomAttributes<ExpectsErrorAttribute>());
        var unexpected = errors.Where(error => !expected.Any(e => e.Matches(error.Text))).DistinctBy(error => error.Text).Take(5).ToList();
        errors.Clear();
        if (unexpected.Count > 0)
            Assert.Fail(string.Join("\n", unexpected.Select(error => $"Unexpected error: {error.Text}\n{error.StackTrace}")));
    }

    [ModuleInitializer]
    internal static void Listen() =>
        LogDispatcher.ErrorInAnyHost += static (text, stackTrace) =>
        {
            // The garbage collector reports these at any later time, so they can't be blamed on the running test.
            if (!text.StartsWith(Host.UnobservedTask, StringComparison.Ordinal))
                errors.Enqueue((text, stackTrace));
        };
}
