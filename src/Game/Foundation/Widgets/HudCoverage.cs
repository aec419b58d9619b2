using System.Drawing;

namespace Driftrow.Widgets;

/// <summary>The areas of the window that the HUD covers, measured once per frame for all of the raft's signs.</summary>
internal sealed class HudCoverage : Component
{
    private readonly List<RectangleF> areas = [];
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
        var sign = AreaOf(content, origin, content.Transform.Scale.X * pixelsPerUnit);
        foreach (var area in areas)
        {
            if (area.IntersectsWith(sign))
                return true;
        }

        return false;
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

    private void AddChildren(Transform container)
    {
        for (var i = 0; i < container.ChildCount; i++)
        {
            var child = container.GetChild(i);
            // On a screen canvas, world positions are pixels.
            if (child.Object.IsActive && child.Object.Get<UiElement>() is { Size: { X: > 0, Y: > 0 } } element)
                areas.Add(AreaOf(element, new Vector2(child.Position.X, child.Position.Y), child.Scale.X));
        }
    }
}
