/*
 * Checks which messages pass the filters, and that the log works while the core starts or fails to
 * start. Messages go through Log, and Written reads what reached the SdkApp. The rules in Config
 * are matched against the names of this namespace, class and method, so renaming any of them
 * changes the results.
 */
using Norvella;
using Norvella.FilteredLogger;
using Norvella.Serialization.Json;

namespace Driftrow.Tests.Sdk;

public sealed class LoggerTests
{
    private const string Config = """
        {"logger":{"devBuildFilterSettings":{"typeFilter":7},"releaseBuildFilterSettings":{"typeFilter":7,"autogenerateCategories":true},
        "customCategories":[
        {"category":"Driftrow.Tests","logTypeFilter":4},
        {"category":"Driftrow.Tests.Sdk.LoggerTests","logTypeFilter":2},
        {"category":"Driftrow.Tests.Sdk.LoggerTests.WriteImportant","minimumPriority":3}]}}
        """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [ExpectsError("an error")]
    public void The_most_precise_rule_for_the_caller_decides(bool restartsCore)
    {
        using var app = new SdkApp(Config);
        Log.Warning("a warning");
        Log.Error("an error");
        // Info is filtered out here, so its text must not be built. Building it would throw and
        // fail the test.
        Log.Info(() => throw new InvalidOperationException("Nobody asked for this text."));
        WriteImportant();
        // In the class, filter 2 passes the warning and not the error. In WriteImportant, the
        // method's own rule decides by priority alone: 2 is too low and 3 passes.
        Assert.Equal(["a warning", "priority 3"], Written(app));

        // A patch changes the filters of the running log.
        Assert.True(Core.IsInitialized);
        if (restartsCore)
            Core.Deinitialize(static () => Core.Initialize());
        app.Lines.Clear();
        // Index 1 is the rule for this class. With 4 in place of 2, the error passes and the
        // warning doesn't.
        ConfigTools.ApplyPatch("""{"logger":{"customCategories":{"1":{"logTypeFilter":4}}}}""", permanent: false);
        Log.Warning("a warning");
        Log.ErrorFormat("{0} {1}", "an", "error");
        Assert.Equal(["an error"], Written(app));
    }

    [Fact]
    public void What_is_logged_while_the_log_is_made_is_not_lost()
    {
        using var app = new SdkApp("");
        Log.Info("first");
        Assert.Equal(["Could not load local Config", "Local config not found"], Written(app)[..2]);
        Assert.True(Log.CanDisplayLog(Severity.Error));
    }

    [Fact]
    [ExpectsError("Corrupted config file", "garbage")]
    public void A_broken_configuration_is_told()
    {
        using var app = new SdkApp("garbage");
        Assert.Throws<InvalidJsonFormatException>(() => Core.IsInitialized);
        // The log must stay usable after the start has thrown.
        Log.Info("still here");
        Assert.Contains("Corrupted config file. Check config.json.", Written(app));
        Assert.Equal("still here", Written(app)[^1]);
    }

    private static void WriteImportant()
    {
        Log.Error("priority 2", 2);
        Log.Info("priority 3", 3);
    }

    private static List<string> Written(SdkApp app) => app.Lines.Select(l => l.Text).ToList();
}
