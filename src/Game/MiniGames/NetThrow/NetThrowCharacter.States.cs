// The thrower's per-frame update in each state.
public sealed partial class NetThrowCharacter
{
    private const float SinkSeconds = 0.5f;
    private const float FullNetSpeedFactor = 20;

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

    /// <summary>
    /// Idle covers both the wait before the throw and the time after the haul. Since thrown stays
    /// true until DoReset, a tap during the count can't start a second throw.
    /// </summary>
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
        // With the default fields the flight lasts 4 seconds, so the arc is 4 high and the net
        // peaks at 0.5 + 4 = 4.5 halfway. Progress is capped at 1 below, because past it the sine
        // turns negative and a long last frame would push the net under netHeight.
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
            // Makes the first Steer after the pause take a new drag start, so pointer movement
            // during the pause doesn't swing the heading.
            setPointerStartPos = true;
            return;
        }

        if (net.IsFull)
            net.moneyText.Text = "FULL!";
        else
            Steer();

        // Limit the step: if a long frame moved the net past the thrower, the haul would never end.
        var ahead = Vector3.Dot(net.Transform.Position - Transform.Position, throwDirection.Forward);
        // A full net can't catch more, so it skips steering and comes in 20 times as fast: 40
        // units per second instead of 2 by default.
        var step = Clock.Delta * netMovementSpeed * (net.IsFull ? FullNetSpeedFactor : 1);
        net.Transform.Position -= throwDirection.Forward * Math.Min(step, ahead);
        // The haul ends when this step covers the rest of the way along the throw direction, or
        // when the net is close enough. The limit is squared: the default 2 means about 1.41
        // units.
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

        // The turn is measured from the drag's start, not added up per frame. With a sensitivity
        // of 10, a drag over a quarter of the window's width turns the thrower 2.5 degrees from
        // mouseDownAngle.
        var drag = (Pointer.Position.X - mouseDownPos.X) / Host.Current.Platform.Window.Size.X;
        Transform.LocalRotation = Angles.Yaw(mouseDownAngle + (sensitivty * drag));
    }

    private void RecordDragStart()
    {
        mouseDownPos = Pointer.Position;
        mouseDownAngle = Transform.LocalAngles.Y;
    }
}
