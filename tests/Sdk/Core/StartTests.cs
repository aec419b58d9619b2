/*
 * Checks how Core starts, stops and restarts its services, and what happens when one of them
 * fails. Each test gives SdkApp the service classes that take part, then starts the core by
 * touching it or by calling Initialize. The services write their starts and stops to allSteps, and
 * the tests compare that order. Slow and SlowHandler wait on the Clock, so with them a start ends
 * only while the test steps the app.
 */
using Driftrow.Engine;
using Norvella;

namespace Driftrow.Tests.Sdk;

public sealed class StartTests
{
    private const string Quiet = """{"logger":{"devBuildFilterSettings":{"typeFilter":7}}}""";

    /// <summary>
    /// Static because the core makes the services from their types, so a test can't hand them a
    /// list of its own.
    /// </summary>
    private static readonly List<string> allSteps = [];

    /// <summary>
    /// xUnit calls this before each case, so no steps of the former one are left.
    /// </summary>
    public StartTests() => allSteps.Clear();

    [Fact]
    public void The_first_touch_starts_all_services_each_after_those_it_asks_for()
    {
        // The types are deliberately not in starting order, so the order seen below can't simply
        // be the order given.
        using var app = new SdkApp(Quiet, typeof(Last), typeof(Plain), typeof(Slow), typeof(First));

        // Asking is what starts the core. The answer is still false because Slow can't finish
        // before the app steps.
        Assert.False(Core.IsInitialized);
        Assert.True(app.RunUntil(() => Core.IsInitialized));

        Assert.Equal(["+First", "+Slow", "+Last", "+Plain"], allSteps);
        Assert.All(
            new object?[] { Core.Activity, Core.FrameHost, Core.LoggerConfigurator, Core.Input, Core.RemoteConfigHandler },
            Assert.NotNull
        );
        // SdkApp leaves out core services other than its own few, so these two have nothing behind
        // them.
        Assert.Null(Core.Plugins);
        Assert.Null(Core.UI);
        Assert.Same(Core.FrameHost, Core.GetService<FrameHostService>());

        var hasStopped = false;
        Core.Deinitialize(() => hasStopped = true);
        Assert.True(app.RunUntil(() => hasStopped));
        // Stopping runs backwards, so a service ends before those it needs. The first four entries
        // are the starts.
        Assert.Equal(["-Plain", "-Last", "-Slow", "-First"], allSteps[4..]);
        Assert.Null(Core.FrameHost);

        Core.Initialize();
        Assert.True(app.RunUntil(() => Core.IsInitialized));
    }

    /// <summary>
    /// A service that throws in Initialize or its constructor is passed over, and First still
    /// starts. The start fails when the service is marked as needed, when a required one is absent,
    /// as Slow is for Lonely, or when two require each other. Then First doesn't start either.
    /// </summary>
    [Theory]
    [InlineData(true, "+First", typeof(Broken))]
    [InlineData(false, "", typeof(BrokenAndNeeded))]
    [InlineData(true, "+First", typeof(Unmakeable))]
    [InlineData(false, "", typeof(Lonely))]
    [InlineData(false, "", typeof(RoundA), typeof(RoundB))]
    [ExpectsError("Cannot Initialize Core", "Core initialization failed", "broken", "Unmakeable")]
    public void A_broken_service_stops_the_start_only_where_it_must(bool outcome, string steps, params Type[] broken)
    {
        using var app = new SdkApp("""{"servicesFacade":{"initializeCoreAutomatically":false}}""", [.. broken, typeof(First)]);
        // Null tells a callback that never came from one that reported failure. None of these
        // services waits, so the result is there when Initialize returns.
        bool? result = null;

        Core.Initialize(succeeded => result = succeeded);

        Assert.Equal(outcome, result);
        Assert.Equal(outcome, Core.IsInitialized);
        Assert.False(Core.IsInitializing);
        Assert.Equal(steps, string.Concat(allSteps));
        Assert.NotEmpty(app.Errors);
    }

    [Fact]
    [ExpectsError("SecondTimeLucky", "A listener's error")]
    public void A_second_start_goes_on_where_the_first_failed()
    {
        using var app = new SdkApp(
            """{"servicesFacade":{"initializeCoreAutomatically":false}}""",
            typeof(First),
            typeof(Slow),
            typeof(SecondTimeLucky)
        );
        // The listener throws, yet the callback given to Initialize must still be told.
        Core.InitializationFailed += () => throw new InvalidOperationException("A listener's error must not stop the others.");
        var outcomes = new List<bool>();

        Core.Initialize(outcomes.Add);
        Assert.True(app.RunUntil(() => outcomes.Count == 1));
        var host = Core.FrameHost;
        // First and Slow are running already, so only the failed service is tried again and the
        // outcome comes without a step. A restart of Slow would have to wait for the clock.
        Core.Initialize(outcomes.Add);

        Assert.Equal([false, true], outcomes);
        Assert.Equal(["+First", "+Slow", "+SecondTimeLucky"], allSteps);
        Assert.Same(host, Core.FrameHost);
    }

    [Fact]
    [ExpectsError("is not an implementation of")]
    public void A_class_named_in_the_configuration_must_fit_its_place()
    {
        // Trap exists but fits neither place. Both stay empty while the core starts, and the empty
        // list below shows that Trap was never constructed.
        using var app = new SdkApp(
            """{"servicesFacade":{"remoteConfigHandlerTypeName":"TRAP","servicesConfig":{"storeServiceType":"TRAP"}}}""".Replace(
                "TRAP",
                typeof(Trap).FullName,
                StringComparison.Ordinal
            ),
            typeof(Trap)
        );

        Assert.True(Core.IsInitialized);
        Assert.Null(Core.RemoteConfigHandler);
        Assert.Null(Core.Store);
        Assert.Empty(allSteps);
    }

    [Theory]
    [InlineData("a,b,,c")]
    [InlineData("Norvella.FilteredLogger.Output.ILoggerOutput")]
    public void A_shipped_name_of_no_class_starts_without_the_handler_and_the_log_output(string name)
    {
        using var app = new SdkApp(
            """
            {"servicesFacade":{"remoteConfigHandlerTypeName":"NAME"},
            "logger":{"devBuildFilterSettings":{"outputType":"NAME"},"releaseBuildFilterSettings":{"outputType":"NAME"}}}
            """.Replace("NAME", name, StringComparison.Ordinal)
        );

        Assert.True(Core.IsInitialized);
        Assert.Null(Core.RemoteConfigHandler);
        // Without an output the message goes nowhere, so even a logged error leaves the app's
        // lines free of errors.
        Log.Error("unwritten");
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_services_may_wait_for_the_remote_configuration()
    {
        using var app = new SdkApp(
            """{"servicesFacade":{"remoteConfigHandlerTypeName":"HANDLER","waitForRemoteConfig":true}}""".Replace(
                "HANDLER",
                typeof(SlowHandler).FullName,
                StringComparison.Ordinal
            ),
            typeof(SlowHandler),
            typeof(First)
        );
        // This first touch starts the core. The service isn't there yet because the handler has
        // still to finish.
        Assert.Null(Core.GetService<First>());
        Assert.True(Core.IsInitializing);

        Assert.True(app.RunUntil(() => Core.IsInitialized));

        // The patch comes before the first service, so services can read remote values in their
        // own Initialize.
        Assert.Equal(["patched", "+First"], allSteps);
        Assert.Equal("yes", Core.Config.GetProperty("remote/isHere")?.Value);
    }

    /// <summary>Brings its patch a moment later, from another thread.</summary>
    public sealed class SlowHandler : IRemoteConfigHandler
    {
        public bool IsAwaitable => true;

        public void Initialize(Action? finished) =>
            Background.Run(async () =>
            {
                await Clock.Delay(TimeSpan.FromSeconds(1));
                // The patch is applied before finished is called, because the services start from
                // that moment.
                MainThread.Post(() =>
                {
                    ConfigTools.ApplyPatch("""{"remote":{"isHere":"yes"}}""", permanent: false);
                    allSteps.Add("patched");
                    finished?.Invoke();
                });
            });

        public void Deinitialize(Action? finished) => finished?.Invoke();
    }

    /// <summary>
    /// Writes the name of the derived class with + for a start and - for a stop, so the services
    /// below need no code of their own.
    /// </summary>
    public abstract class Recorder : CoreService
    {
        protected override void Initialize() => allSteps.Add("+" + GetType().Name);

        protected override void Deinitialize() => allSteps.Add("-" + GetType().Name);
    }

    [RequiredServices]
    public sealed class First : Recorder;

    [RequiredServices(typeof(Slow))]
    public sealed class Last : Recorder;

    /// <summary>
    /// Has no RequiredServices attribute, unlike First with its empty one, and starts after the
    /// services that have it.
    /// </summary>
    public sealed class Plain : Recorder;

    [RequiredServices]
    public sealed class Broken : CoreService
    {
        protected override void Initialize() => throw new InvalidOperationException("broken");

        protected override void Deinitialize() { }
    }

    [RequiredServices]
    [ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
    public sealed class BrokenAndNeeded : CoreService
    {
        protected override void Initialize() => throw new InvalidOperationException("broken");

        protected override void Deinitialize() { }
    }

    [RequiredServices(typeof(Slow))]
    [ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
    public sealed class SecondTimeLucky : Recorder
    {
        private bool wasTried;

        protected override void Initialize()
        {
            // Fails once per instance, so the second start succeeds only if the core kept the
            // object from the first.
            if (!wasTried)
            {
                wasTried = true;
                throw new InvalidOperationException("not yet");
            }

            base.Initialize();
        }
    }

    [RequiredServices]
    public sealed class Unmakeable : Recorder
    {
        public Unmakeable() => throw new InvalidOperationException("can't be made");
    }

    /// <summary>
    /// Fails the start only in a test that doesn't add Slow to the app.
    /// </summary>
    [RequiredServices(typeof(Slow))]
    public sealed class Lonely : Recorder;

    [RequiredServices(typeof(RoundB))]
    public sealed class RoundA : Recorder;

    [RequiredServices(typeof(RoundA))]
    public sealed class RoundB : Recorder;

    /// <summary>Must not even be made.</summary>
    public sealed class Trap
    {
        public Trap() => allSteps.Add("trap");
    }

    /// <summary>Finishes on another thread.</summary>
    [RequiredServices(typeof(First))]
    public sealed class Slow : AsyncCoreService
    {
        protected override void Initialize(Action<bool> finished) =>
            Background.Run(async () =>
            {
                // Time stands until the test steps, so this can't finish inside the call that starts the SDK.
                await Clock.Delay(TimeSpan.FromSeconds(0.1));
                // Written before finished is called, since the next service may then start and
                // write to the same list, which has no lock.
                allSteps.Add("+Slow");
                finished(true);
            });

        protected override void Deinitialize(Action finished) =>
            Background.Run(() =>
            {
                // Stopping also ends on another thread, so First must not stop before finished is
                // called.
                allSteps.Add("-Slow");
                finished();
            });
    }
}
