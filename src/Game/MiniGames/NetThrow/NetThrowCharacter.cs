/// <summary>The thrower of the net game: spins the net, throws it out to sea and hauls it back while the player steers.</summary>
public sealed class NetThrowCharacter : Component
{
    private const int BaseCapacity = 100;
    private const float SinkSeconds = 0.5f;
    private const float FullNetSpeedFactor = 20;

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

    /// <summary>Sets the duration and speed of the flight, and with them how far out the net lands.</summary>
    public void RefreshNetDistance()
    {
        actualNetThrowTime = netThrowTime * 2;
        actualNetMovementSpeed = netMovementSpeed * 4;
    }

    protected override void OnStarted() => RefreshNetDistance();

    protected override void OnFrame()
    {
        switch (state)
        {
            case State.IDLE:
                WaitForTap();
                break;
            case State.SPINNING:
                spinTime += Clock.Delta;
                if (spinTime >= timeToSpin)
                    SetState(State.THROWING);
                break;
            case State.THROWING:
                Fly();
                break;
            case State.HAULING:
                Haul();
                break;
        }
    }

    // Updated in the late frame, after the net and the hand have moved.
    protected override void OnLateFrame() => line.SetPoints(net.Transform.Position, hand.Position);

    private void WaitForTap()
    {
        net.moneyText.Text = "";
        if (thrown || !Pointer.WentDown || GameUtil.IsPointerOverUi())
            return;

        net.model.LocalRotation = heldRotation;
        RecordDragStart();
        SetState(State.SPINNING);
    }

    private void Fly()
    {
        net.IsHeld = false;
        throwTime += Clock.Delta;
        Steer();
        percentThrown = throwTime / actualNetThrowTime;
        var arcHeight = Math.Clamp(actualNetThrowTime * netThrowHeightBase, 0.1f, maxThrowHeight);
        var position = net.Transform.Position + (throwDirection.Forward * (Clock.Delta * actualNetMovementSpeed));
        net.Transform.Position = position with { Y = netHeight + (MathF.Sin(Math.Min(1, percentThrown) * MathF.PI) * arcHeight) };
        net.model.LocalRotation = Quaternion.Lerp(heldRotation, Quaternion.Identity, Math.Min(1, percentThrown));
        if (throwTime < actualNetThrowTime)
            return;

        SplashParticle.Play();
        foreach (var foam in trails)
            foam.PerUnitMoved = Chance.Range(0.01f, 0.05f) + particlesRateOverDistance;
        trail.IsEmitting = true;
        SetState(State.HAULING);
    }

    private void Haul()
    {
        moveDelay += Clock.Delta;
        if (moveDelay <= SinkSeconds)
        {
            setPointerStartPos = true;
            return;
        }

        if (net.IsFull)
            net.moneyText.Text = "FULL!";
        else
            Steer();

        // Limit the step: if a long frame moved the net past the thrower, the haul would never end.
        var ahead = Vector3.Dot(net.Transform.Position - Transform.Position, throwDirection.Forward);
        var step = Clock.Delta * netMovementSpeed * (net.IsFull ? FullNetSpeedFactor : 1);
        net.Transform.Position -= throwDirection.Forward * Math.Min(step, ahead);
        if (step < ahead && Vector3.DistanceSquared(net.Transform.Position, Transform.Position) >= netCollectDistance)
            return;

        foreach (var foam in trails)
            foam.PerUnitMoved = 0;
        trail.IsEmitting = false;
        OnBeginCount.Invoke();
        thrown = true;
        SetState(State.IDLE);
    }

    private void Steer()
    {
        if (Pointer.WentDown || setPointerStartPos)
        {
            RecordDragStart();
            setPointerStartPos = false;
        }

        if (!Pointer.IsHeld)
            return;

        var drag = (Pointer.Position.X - mouseDownPos.X) / Host.Current.Platform.Window.Size.X;
        Transform.LocalRotation = Angles.Yaw(mouseDownAngle + (sensitivty * drag));
    }

    private void RecordDragStart()
    {
        mouseDownPos = Pointer.Position;
        mouseDownAngle = Transform.LocalAngles.Y;
    }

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
