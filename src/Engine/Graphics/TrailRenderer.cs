using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>A level ribbon that an object leaves behind, narrower towards its end: wakes, the sweep of a net.</summary>
public sealed class TrailRenderer : Renderer
{
    private const float StepLength = 0.15f;

    private readonly List<(Vector3 Place, float Born)> marks = [];

    public TrailRenderer() => CastsShadow = false;

    /// <summary>Seconds until a piece of the ribbon is gone.</summary>
    public float Time { get; set; } = 1;

    public float Width { get; set; } = 0.4f;

    /// <summary>Whether moving adds to the ribbon.</summary>
    public bool IsEmitting { get; set; } = true;

    public Material Material { get; set; } = new() { IsUnlit = true };

    public override Box LocalBounds
    {
        get
        {
            var around = Box.Around(marks.Select(m => m.Place).Append(Transform.Position));
            return Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal) ? around.Transformed(toLocal) : around;
        }
    }

    private static float Now => (float)Clock.Time;

    public void Clear() => marks.Clear();

    public override void Draw(DrawList list, in Matrix4x4 pose, float blend)
    {
        var next = pose.Translation;
        for (var i = marks.Count - 1; i >= 0; i--)
        {
            var (place, born) = marks[i];
            var width = Width / 2 * (1 - Math.Clamp((Now - born) / Time, 0, 1));
            list.Add(Segments.Strip, Material, Segments.Between(place, next, width));
            next = place;
        }
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        marks.Clear();
    }

    protected internal override void OnLateFrame()
    {
        marks.RemoveAll(m => Now - m.Born > Time);
        var here = Transform.Position;
        if (IsEmitting && (marks.Count == 0 || Vector3.Distance(marks[^1].Place, here) > StepLength)) marks.Add((here, Now));
        if (marks.Count > 0) NoteNewShape();
    }
}
