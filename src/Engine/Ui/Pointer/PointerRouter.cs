/*
 * Turns polled pointer state into listener callbacks, one pass per Update call. Each pass rebuilds
 * current for the object under the pointer, finds the nearest listener at or above it, settles
 * hover, then handles press or drag, release and wheel in that order. The fields pressed, dragged
 * and isDragging carry a gesture from Press through UpdateDrag to Release. Dispatch hands current
 * to the handlers, so its values must be set before the call that needs them.
 */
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
    private const float DragThreshold = 0.02f;
    private const float MaxRayDistance = 300;

    /// <summary>
    /// Refilled by UpdateTarget and read again by RouteWheel in the same pass, so the wheel acts on
    /// the same element as the pointer.
    /// </summary>
    private readonly List<UiElement> hits = [];
    private SceneObject? hovered;
    private SceneObject? pressed;
    /// <summary>
    /// Searched for separately from pressed, so one gesture can press a child and drag its
    /// ancestor.
    /// </summary>
    private SceneObject? dragged;
    private SceneObject? lastClicked;
    private double lastClickTime;
    private int clicks;
    private bool isDragging;
    /// <summary>
    /// Survives between passes: the old Position yields the next Delta, and Start stays as Press
    /// set it.
    /// </summary>
    private PointerEvent current;

    public bool IsOverInterface { get; private set; }

    public void Update()
    {
        UpdateTarget();
        var listener = FindListener<IPointerListener>(current.Target);
        UpdateHover(listener);
        if (Host.Current.Input.PointerWentDown)
            Press(listener);
        else if (InputPointer.IsHeld)
            UpdateDrag();
        // Not an else branch, so a press and release that arrive in the same frame still produce
        // both down and up.
        if (InputPointer.WentUp)
            Release(listener);
        RouteWheel();
    }

    private void UpdateTarget()
    {
        var position = InputPointer.Position;
        hits.Clear();
        system.HitsAt(position, hits, onlyTopmost: true);
        IsOverInterface = hits.Count > 0;
        // The right-hand side reads the old current, so Delta is the movement since the last pass.
        // Target, World and Clicks are cleared so that nothing stale reaches a handler.
        current = current with { Position = position, Delta = position - current.Position, Target = null, World = default, Clicks = 0 };
        if (IsOverInterface)
            current = current with { Target = hits[0].Object };
        else if (system.GameReceivesInput)
            RaycastWorld(position);
    }

    /// <summary>Sets the target to the nearest collider under the pointer, skipping triggers that have no listener.</summary>
    private void RaycastWorld(Vector2 position)
    {
        if (Camera.Main is not { } camera)
            return;
        var ray = camera.ScreenToRay(position);
        if (!PhysicsRay.First(ray, MaxRayDistance, out var first, triggers: true))
            return;
        if (!first.Collider.IsTrigger || FindListener<IPointerListener>(first.Object) != null)
        {
            current = current with { Target = first.Object, World = first.Point };
            return;
        }

        // Reached only when the nearest hit is a trigger without a listener. The first acceptable
        // hit wins, so this relies on the hits being ordered from near to far.
        foreach (var hit in PhysicsRay.All(ray, MaxRayDistance, triggers: true))
        {
            if (hit.Collider.IsTrigger && FindListener<IPointerListener>(hit.Object) == null)
                continue;
            current = current with { Target = hit.Object, World = hit.Point };
            return;
        }
    }

    private void UpdateHover(SceneObject? listener)
    {
        if (listener == hovered)
            return;
        // Exit goes out before enter, so two objects are never told at once that they are hovered.
        // Either may be null, which Dispatch ignores.
        Dispatch<IPointerListener>(hovered, static (l, e) => l.OnPointerExit(e));
        hovered = listener;
        Dispatch<IPointerListener>(hovered, static (l, e) => l.OnPointerEnter(e));
    }

    private void Press(SceneObject? listener)
    {
        current = current with { Start = current.Position };
        pressed = listener;
        dragged = FindListener<IDragListener>(current.Target, static l => l.CanBeDragged);
        isDragging = false;
        // Pressing anything but a text field drops the focus, before the down event, so a handler
        // that sets the focus has the last word.
        if (current.Target?.Get<TextField>() == null)
            system.Focus(null);
        Dispatch<IPointerListener>(pressed, static (l, e) => l.OnPointerDown(e));
    }

    private void UpdateDrag()
    {
        if (dragged == null)
            return;
        var window = Host.Current.Platform.Window.Size;
        // In a 1920 by 1080 window the pointer must move more than 0.02 * 1080 = 21.6 from Start.
        // Once isDragging is set, moving back doesn't end the drag.
        if (!isDragging && Vector2.Distance(current.Position, current.Start) > DragThreshold * Math.Min(window.X, window.Y))
        {
            isDragging = true;
            // A separate pressed object gets its up event now and loses the click, as the drag
            // takes over. If both are the same object, its up event waits for Release.
            if (pressed != dragged)
                EndPress();
            Dispatch<IDragListener>(dragged, static (l, e) => l.OnDragBegin(e));
        }

        if (isDragging && current.Delta != Vector2.Zero)
            Dispatch<IDragListener>(dragged, static (l, e) => l.OnDrag(e));
    }

    private void Release(SceneObject? listener)
    {
        // Must be worked out before EndPress clears pressed. The pointer has to be over the same
        // listener as at the press.
        var isClick = pressed != null && pressed == listener && !isDragging && !InputPointer.WasCancelled;
        if (isDragging)
            Dispatch<IDragListener>(dragged, static (l, e) => l.OnDragEnd(e));
        var target = pressed;
        // Counted before EndPress, so the up event carries Clicks too. The order for handlers is
        // up, then click.
        if (isClick)
            CountClick(target!);
        EndPress();
        if (isClick)
            Dispatch<IPointerListener>(target, static (l, e) => l.OnPointerClick(e));
        dragged = null;
        isDragging = false;
    }

    /// <summary>Sends the pointer-up event to the pressed listener and ends its capture.</summary>
    private void EndPress()
    {
        var target = pressed;
        pressed = null;
        Dispatch<IPointerListener>(target, static (l, e) => l.OnPointerUp(e));
    }

    private void CountClick(SceneObject target)
    {
        // The interval runs from the previous click, not the first: clicks on one object at 0, 0.3
        // and 0.6 seconds count as 1, 2 and 3.
        var isRepeat = target == lastClicked && Clock.Realtime - lastClickTime < Style.DoubleClickTime;
        clicks = isRepeat ? clicks + 1 : 1;
        lastClicked = target;
        lastClickTime = Clock.Realtime;
        current = current with { Clicks = clicks };
    }

    /// <summary>Sends mouse wheel movement to the nearest scroll view under the pointer.</summary>
    private void RouteWheel()
    {
        var wheel = Host.Current.Input.Wheel;
        if (wheel == Vector2.Zero || hits.Count == 0)
            return;
        hits[0].GetInParents<ScrollView>()?.ScrollByWheel(wheel);
    }

    /// <summary>Returns the target or its nearest ancestor with a listener that passes the filter.</summary>
    private static SceneObject? FindListener<T>(SceneObject? target, Predicate<T>? filter = null)
        where T : class
    {
        for (var step = target?.Transform; step != null; step = step.Parent)
        {
            // Without a filter the invocation yields null, which is not false, so any listener
            // passes.
            if (step.Object.Get<T>() is { } listener && filter?.Invoke(listener) != false)
                return step.Object;
        }

        return null;
    }

    private void Dispatch<T>(SceneObject? target, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive() || !target.IsActive)
            return;
        // Iterates over a copy, since a handler may add or remove components. The enabled check
        // runs just before each call, so a component disabled by an earlier handler is skipped.
        foreach (var component in target.Components.ToArray())
        {
            if (component is T listener && component.IsActiveAndEnabled)
                Guard.Run(() => call(listener, current), component);
        }
    }
}
