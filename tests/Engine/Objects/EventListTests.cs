/*
 * Checks the order and the robustness of EventList when listeners throw, remove, add or lose their
 * object. The constructor adds a wired and a first listener, a row's action then changes the list
 * or adds a hook, and the theory adds the last one before it invokes. Listeners write to the
 * shared log, so its text shows who was called and in which order.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Objects;

public sealed class EventListTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly EventList<string> list = new();
    private readonly List<string> log = [];

    public EventListTests()
    {
        list.AddPersistent(value => log.Add($"wired {value}"));
        list.Add(value => log.Add($"first {value}"));
    }

    public void Dispose() => app.Dispose();

    public static TheoryData<string, Action<EventListTests>, string> Cases =>
        new()
        {
            { "all are called in order", _ => { }, "wired x, first x, last x" },
            { "remove all keeps what the scene wired", t => t.list.RemoveAll(), "wired x, last x" },
            {
                "a listener that throws stops nobody",
                t => t.AddHook(() => throw new InvalidOperationException()),
                "wired x, first x, hook, last x"
            },
            { "one that removes all others", t => t.AddHook(t.list.RemoveAll), "wired x, first x, hook" },
            {
                "one that adds another is not followed by it yet",
                t => t.AddHook(() => t.list.Add(_ => t.log.Add("new"))),
                "wired x, first x, hook, last x"
            },
            { "one whose object is gone is left out", t => t.AddOrphan(), "wired x, first x, last x" },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    [ExpectsError("InvalidOperationException")]
    public void Listeners(string what, Action<EventListTests> prepare, string expected)
    {
        prepare(this);
        list.Add(value => log.Add($"last {value}"));
        list.Invoke("x");
        Assert.True(expected == string.Join(", ", log), $"{what}: {string.Join(", ", log)}");
    }

    private void AddHook(Action hook) =>
        list.Add(_ =>
        {
            // Written before the hook runs, so the line is there even when the hook throws.
            log.Add("hook");
            hook();
        });

    private void AddOrphan()
    {
        var owner = new SceneObject("owner").Add<Listener>();
        owner.Log = log;
        list.Add(owner.Hear);
        // No step follows, so the listener must be left out as soon as its object is marked, not
        // once the frame has ended.
        Scenes.Destroy(owner.Object);
    }

    private sealed class Listener : Component
    {
        public List<string> Log { get; set; } = [];

        public void Hear(string value) => Log.Add("gone");
    }
}
