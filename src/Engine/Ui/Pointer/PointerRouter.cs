using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;
using InputPointer = Driftrow.Engine.Input.Pointer;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Dispatches pointer events to the object under the pointer, testing the UI before the world. The listener on which a press began captures
/// it until it is released or becomes a drag.
/// </summary>
internal sealed class PointerRouter(UiSystem system)
{
    /// <summary>How far the pointer must move to start a drag, as a fraction of the window's shorter side.</summary>
    private const float Slip = 0.02f;
    private const float Reach = 300;

    private readonly List<UiElement> hits = [];
    private SceneObject? hovered;
    private SceneObject? pressed;
    private SceneObject? dragged;
    private SceneObject? lastClicked;
    private double lastClickTime;
    private int clicks;
    private bool isDragging;
    private PointerEvent now;

    public bool IsOverInterface { get; private set; }

    public void Update()
    {
        Look();
        var listener = Listener<IPointerListener>(now.Target);
        Hover(listener);
        if (Host.Current.Input.PointerWentDown)
            Press(listener);
        else if (InputPointer.IsHeld)
            Hold();
        if (InputPointer.WentUp)
            Release(listener);
        Turn();
    }

    private void Look()
    {
        var position = InputPointer.Position;
        hits.Clear();
        system.HitsAt(position, hits, onlyTopmost: true);
        IsOverInterface = hits.Count > 0;
        now = now with { Position = position, Delta = position - now.Position, Target = null, World = default, Clicks = 0 };
        if (IsOverInterface)
            now = now with { Target = hits[0].Object };
        else if (system.GameReceivesInput)
            LookIntoWorld(position);
    }

    /// <summary>Sets the target to the nearest collider under the pointer, skipping triggers that have no listener.</summary>
    private void LookIntoWorld(Vector2 position)
    {
        if (Camera.Main is not { } camera)
            return;
        var ray = camera.ScreenToRay(position);
        if (!PhysicsRay.First(ray, Reach, out var first, triggers: true))
            return;
        if (!first.Collider.IsTrigger || Listener<IPointerListener>(first.Object) != null)
        {
            now = now with { Target = first.Object, World = first.Point };
            return;
        }

        foreach (var hit in PhysicsRay.All(ray, Reach, triggers: true))
        {
            if (hit.Collider.IsTrigger && Listener<IPointerListener>(hit.Object) == null)
                continue;
            now = now with { Target = hit.Object, World = hit.Point };
            return;
        }
    }

    private void Hover(SceneObject? listener)
    {
        if (listener == hovered)
            return;
        Tell<IPointerListener>(hovered, static (l, e) => l.OnPointerExit(e));
        hovered = listener;
        Tell<IPointerListener>(hovered, static (l, e) => l.OnPointerEnter(e));
    }

    private void Press(SceneObject? listener)
    {
        now = now with { Start = now.Position };
        pressed = listener;
        dragged = Listener<IDragListener>(now.Target, static l => l.CanBeDragged);
        isDragging = false;
        if (now.Target?.Get<TextField>() == null)
            system.Focus(null);
        Tell<IPointerListener>(pressed, static (l, e) => l.OnPointerDown(e));
    }

    private void Hold()
    {
        if (dragged == null)
            return;
        var window = Host.Current.Platform.Window.Size;
        if (!isDragging && Vector2.Distance(now.Position, now.Start) > Slip * Math.Min(window.X, window.Y))
        {
            isDragging = true;
            if (pressed != dragged)
                Let();
            Tell<IDragListener>(dragged, static (l, e) => l.OnDragBegin(e));
        }

        if (isDragging && now.Delta != Vector2.Zero)
            Tell<IDragListener>(dragged, static (l, e) => l.OnDrag(e));
    }

    private void Release(SceneObject? listener)
    {
        var isClick = pressed != null && pressed == listener && !isDragging && !InputPointer.WasCancelled;
        if (isDragging)
            Tell<IDragListener>(dragged, static (l, e) => l.OnDragEnd(e));
        var target = pressed;
        if (isClick)
            Count(target!);
        Let();
        if (isClick)
            Tell<IPointerListener>(target, static (l, e) => l.OnPointerClick(e));
        dragged = null;
        isDragging = false;
    }

    /// <summary>Sends the pointer-up event to the pressed listener and ends its capture.</summary>
    private void Let()
    {
        var target = pressed;
        pressed = null;
        Tell<IPointerListener>(target, static (l, e) => l.OnPointerUp(e));
    }

    private void Count(SceneObject target)
    {
        var isAgain = target == lastClicked && Clock.Realtime - lastClickTime < Style.DoubleClickTime;
        clicks = isAgain ? clicks + 1 : 1;
        lastClicked = target;
        lastClickTime = Clock.Realtime;
        now = now with { Clicks = clicks };
    }

    /// <summary>Sends mouse wheel movement to the nearest scroll view under the pointer.</summary>
    private void Turn()
    {
        var wheel = Host.Current.Input.Wheel;
        if (wheel == Vector2.Zero || hits.Count == 0)
            return;
        hits[0].GetInParents<ScrollView>()?.Turn(wheel);
    }

    /// <summary>Returns the target or its nearest ancestor with a listener that passes the filter.</summary>
    private static SceneObject? Listener<T>(SceneObject? target, Predicate<T>? mayHear = null)
        where T : class
    {
        for (var step = target?.Transform; step != null; step = step.Parent)
        {
            if (step.Object.Get<T>() is { } listener && mayHear?.Invoke(listener) != false)
                return step.Object;
        }

        return null;
    }

    private void Tell<T>(SceneObject? target, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive() || !target.IsActive)
            return;
        foreach (var component in target.Components.ToArray())
        {
            if (component is T listener && component.IsActiveAndEnabled)
                Guard.Run(() => call(listener, now), component);
        }
    }
}
