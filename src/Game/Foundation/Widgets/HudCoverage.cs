using System.Drawing;

namespace Driftrow.Widgets;

/// <summary>The areas of the window that the HUD covers, measured once per frame for the raft's signs and the location markers.</summary>
internal sealed class HudCoverage : Component
{
    /// <summary>The distance in pixels that <see cref="FindClearPosition"/> keeps from the HUD.</summary>
    private static readonly Vector2 gap = new(2);

    private readonly List<RectangleF> areas = [];
    private readonly List<Vector2> corners = [];
    private Matrix4x4 view;
    private Vector2 center;

    /// <summary>Pixels per world unit at a distance of one unit.</summary>
    private float focalLength;

    public static HudCoverage? Current => SceneSingleton<HudCoverage>.Current;

    /// <summary>The containers whose visible children cover the world.</summary>
    public List<UiElement> Containers { get; } = [];

    /// <summary>Whether the HUD covers any part of a sign that faces the camera.</summary>
    public bool Covers(UiElement content)
    {
        var position = Vector3.Transform(content.Transform.Position, view);
        if (position.Z <= 0)
            return false;
        var pixelsPerUnit = focalLength / position.Z;
        var origin = center + (new Vector2(position.X, position.Y) * pixelsPerUnit);
        return Covers(AreaOf(content, origin, content.Transform.Scale.X * pixelsPerUnit));
    }

    /// <summary>Returns the nearest position at which the HUD covers no part of an element, or the same position if none is near.</summary>
    /// <param name="position">The position of the element's centre, in pixels.</param>
    /// <param name="size">The size of the element, in pixels.</param>
    /// <param name="min">The bottom left of the permitted positions.</param>
    /// <param name="max">The top right of the permitted positions.</param>
    public Vector2 FindClearPosition(Vector2 position, Vector2 size, Vector2 min, Vector2 max)
    {
        // The nearest one is level with the element or touches the edge of an area, in each direction.
        corners.Clear();
        corners.Add(position);
        foreach (var area in areas)
        {
            corners.Add(new Vector2(area.Left, area.Top) - (size / 2) - gap);
            corners.Add(new Vector2(area.Right, area.Bottom) + (size / 2) + gap);
        }

        var nearest = position;
        var shortest = Vector2.Distance(min, max) / 4;
        foreach (var column in corners)
        {
            foreach (var row in corners)
            {
                var candidate = new Vector2(column.X, row.Y);
                var distance = Vector2.Distance(candidate, position);
                if (distance >= shortest || Vector2.Clamp(candidate, min, max) != candidate)
                    continue;
                var corner = candidate - (size / 2);
                if (!Covers(new RectangleF(corner.X, corner.Y, size.X, size.Y)))
                    (nearest, shortest) = (candidate, distance);
            }
        }

        return nearest;
    }

    protected override void OnCreated() => SceneSingleton<HudCoverage>.Current = this;

    protected override void OnFrame()
    {
        areas.Clear();
        if (Camera.Main is not { } camera)
            return;
        view = Camera.ViewFrom(camera.Transform.LocalToWorld);
        var window = camera.PixelArea;
        center = new Vector2(window.X + (window.Width / 2), window.Y + (window.Height / 2));
        focalLength = window.Height / 2 / MathF.Tan(camera.FieldOfView * Angles.ToRadians / 2);
        foreach (var container in Containers)
        {
            if (container.Alpha > 0)
                AddChildren(container.Transform);
        }
    }

    private static RectangleF AreaOf(UiElement element, Vector2 origin, float scale)
    {
        var size = element.Size * scale;
        var corner = origin - (element.Pivot * size);
        return new RectangleF(corner.X, corner.Y, size.X, size.Y);
    }

    private bool Covers(RectangleF element)
    {
        foreach (var area in areas)
        {
            if (area.IntersectsWith(element))
                return true;
        }

        return false;
    }

    private void AddChildren(Transform container)
    {
        for (var i = 0; i < container.ChildCount; i++)
        {
            var child = container.GetChild(i);
            // On a screen canvas, world positions are pixels.
            if (child.Object.IsActive && child.Object.Get<UiElement>() is { Alpha: > 0, Size: { X: > 0, Y: > 0 } } element)
                areas.Add(AreaOf(element, new Vector2(child.Position.X, child.Position.Y), child.Scale.X));
        }
    }
}
