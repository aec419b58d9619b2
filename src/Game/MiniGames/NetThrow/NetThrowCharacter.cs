/// <summary>The thrower of the net game: spins the net, throws it out to sea and hauls it back while the player steers.</summary>
public sealed partial class NetThrowCharacter : Component
{
    private const int BaseCapacity = 100;

    /// <summary>The net's rotation while it is held.</summary>
    private static readonly Quaternion heldRotation = Angles.ToRotation(0, 0, -90);

    private static readonly PerHost<Events> events = new(static () => new Events());

    public float timeToSpin = 2;

    /// <summary>Half the duration of the net's flight, in seconds.</summary>
    public float netThrowTime = 2;

    /// <summary>The hauling speed in units per second; the net flies four times as fast.</summary>
    public float netMovementSpeed = 2;

    /// <summary>The squared distance from the thrower at which the haul ends.</summary>
    public float netCollectDistance = 2;

    /// <summary>Height of the arc per second of flight.</summary>
    public float netThrowHeightBase = 1;

    public float maxThrowHeight = 30;

    /// <summary>Height of the net at both ends of the arc.</summary>
    public float netHeight = 0.5f;

    /// <summary>Degrees that the thrower turns for a drag across the whole screen.</summary>
    public float sensitivty = 10;

    public float particlesRateOverDistance = 0.3f;
    public float netSize = 1;
    public Particles SplashParticle = null!;
    public List<Particles> trails = [];
    public TrailRenderer trail = null!;
    public Transform throwDirection = null!;

    /// <summary>The net's parent.</summary>
    [SetAtRuntime]
    public Transform hand = null!;

    /// <summary>The rope.</summary>
    public LineRenderer line = null!;

    [SetAtRuntime]
    public FishingNet net = null!;

    [SetAtRuntime]
    public Animator anim = null!;
    public State state;
    public float actualNetThrowTime;
    public float actualNetMovementSpeed;
    public float spinTime;
    public float throwTime;
    public float moveDelay;
    public float percentThrown;

    /// <summary>Whether this game's only throw has been hauled in.</summary>
    public bool thrown;

    /// <summary>Whether the next steering update records the pointer position as the start of the drag.</summary>
    public bool setPointerStartPos = true;

    public Vector2 mouseDownPos;
    public float mouseDownAngle;

    public enum State
    {
        IDLE = 0,
        SPINNING = 1,
        THROWING = 2,
        HAULING = 3,
    }

    /// <summary>Raised when the spin begins.</summary>
    public static EventList onTapToStart => events.Value.TapToStart;

    /// <summary>Raised one frame after the net left the hand.</summary>
    public static EventList onThrowBegin => events.Value.ThrowBegin;

    public static EventList onNetLand => events.Value.NetLand;

    /// <summary>Raised when the net is back at the thrower.</summary>
    public static EventList OnBeginCount => events.Value.BeginCount;

    /// <summary>Raised when the catch has been counted.</summary>
    public static EventList onFinished => events.Value.Finished;

    /// <summary>Resets the thrower and the net to their state before the throw.</summary>
    public void DoReset()
    {
        spinTime = 0;
        throwTime = 0;
        moveDelay = 0;
        percentThrown = 0;
        state = State.IDLE;
        thrown = false;
        setPointerStartPos = true;
        anim.Play("Net-Idle", layer: 1);
        net.DoReset();
        net.Transform.LocalPosition = Vector3.Zero;
        net.model.LocalRotation = heldRotation;

        // Reset the heading, or steering would accumulate over games until the net is thrown across the raft.
        Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Applies the net's size and the speeds again.</summary>
    public void Refresh()
    {
        net.SetSize(netSize, BaseCapacity);
        RefreshNetDistance();
    }

    public void RefreshNetDistance()
    {
        actualNetThrowTime = netThrowTime * 2;
        actualNetMovementSpeed = netMovementSpeed * 4;
    }

    protected override void OnStarted() => RefreshNetDistance();

    // Updated in the late frame, after the net and the hand have moved.
    protected override void OnLateFrame() => line.SetPoints(net.Transform.Position, hand.Position);

    private void SetState(State next)
    {
        state = next;
        switch (next)
        {
            case State.SPINNING:
                onTapToStart.Invoke();
                anim.SetBool("Spinning", true);
                break;
            case State.THROWING:
                anim.SetBool("Spinning", false);
                anim.SetTrigger("Net-Throw");
                this.After(0, onThrowBegin.Invoke);
                break;
            case State.HAULING:
                onNetLand.Invoke();
                break;
        }
    }

    private sealed class Events
    {
        public readonly EventList TapToStart = new(),
            ThrowBegin = new(),
            NetLand = new(),
            BeginCount = new(),
            Finished = new();
    }
}
