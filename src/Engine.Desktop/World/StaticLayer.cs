using System.Collections;
using System.Numerics;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// Manages the cached layer of a shadow or height map, which holds the static objects. The map is divided into cells. A cell is redrawn
/// only after an object in it became static or stopped being static, and only when the camera can see it.
/// </summary>
/// <param name="side">Pixels along each side of the map.</param>
internal sealed class StaticLayer(int side)
{
    private const int Cells = 16;

    /// <summary>The margin added to bounding spheres, for leaves that sway.</summary>
    private const float SwayMargin = 0.3f;

    private readonly BitArray isStale = new(Cells * Cells, true);
    private readonly BitArray isCleared = new(Cells * Cells);
    private readonly BitArray isVisible = new(Cells * Cells);
    private View view;
    private float cellSize;
    private int restVersion;

    /// <summary>The pixels of the map that the camera needs.</summary>
    public PixelRect Visible { get; private set; }

    /// <summary>Marks all cells as stale. Call it when the map's view has changed.</summary>
    /// <param name="from">An orthographic view.</param>
    /// <param name="width">The width of the view, in world units.</param>
    public void Reset(View from, float width)
    {
        view = from;
        cellSize = width / Cells;
        isStale.SetAll(true);
    }

    /// <summary>Clears the visible stale cells and collects their static objects. Returns false if there are no such cells.</summary>
    /// <param name="highest">The greatest height at which the map is sampled.</param>
    public bool Refresh(RenderScene scene, View camera, float highest, uint frame, MeshBatches batches, float blend)
    {
        NoteChanges(scene);
        FindVisible(camera, highest);
        isCleared.SetAll(true);
        if (!isCleared.And(isStale).And(isVisible).HasAnySet())
            return false;
        isStale.Xor(isCleared);
        Clear(frame);
        // An object that also overlaps other cells is drawn there again, which is harmless.
        batches.Begin(view.Eye, isShadow: true);
        foreach (var item in scene.Renderers)
        {
            if (item.CastsShadow && item.IsAtRest && view.Sees(item.Sphere) && Touches(item.Sphere, isCleared))
                item.Draw(batches, item.PoseAt(blend), blend);
        }

        return true;
    }

    /// <summary>Collects the moving objects in the visible cells.</summary>
    public void GatherMoving(RenderScene scene, MeshBatches batches, float blend)
    {
        batches.Begin(view.Eye, isShadow: true);
        foreach (var item in scene.Renderers)
        {
            if (item.CastsShadow && !item.IsAtRest && IsNeeded(item.Sphere))
                item.Draw(batches, item.PoseAt(blend), blend);
        }
    }

    /// <summary>Whether a bounding sphere overlaps a visible cell.</summary>
    public bool IsNeeded(Vector4 sphere) => view.Sees(sphere) && Touches(sphere, isVisible);

    private void NoteChanges(RenderScene scene)
    {
        for (; restVersion != scene.RestVersion; restVersion++)
        {
            if (scene.RestChange(restVersion) is not { } sphere)
            {
                isStale.SetAll(true);
                restVersion = scene.RestVersion;
                return;
            }

            var (left, right, bottom, top) = CellsOf(sphere);
            for (var y = bottom; y <= top; y++)
            {
                for (var x = left; x <= right; x++)
                    isStale[(y * Cells) + x] = true;
            }
        }
    }

    private void FindVisible(View camera, float highest)
    {
        var left = Cells;
        var right = -1;
        var bottom = Cells;
        var top = -1;
        for (var i = 0; i < Cells * Cells; i++)
        {
            var (x, y) = (i % Cells, i / Cells);
            isVisible[i] = IsVisible(x, y, camera, highest);
            if (isVisible[i])
            {
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                bottom = Math.Min(bottom, y);
                top = Math.Max(top, y);
            }
        }

        var pixels = side / Cells;
        Visible =
            right < 0 ? default : new PixelRect(left * pixels, bottom * pixels, (right - left + 1) * pixels, (top - bottom + 1) * pixels);
    }

    /// <summary>Whether the camera sees the column of space that a cell covers, tested with spheres from sea level upwards.</summary>
    private bool IsVisible(int x, int y, View camera, float highest)
    {
        var start = Vector3.Transform(new Vector3(x + 0.5f - (Cells / 2), y + 0.5f - (Cells / 2), 0) * cellSize, view.Turn);
        var along = Vector3.TransformNormal(Vector3.UnitZ, view.Turn);
        // With an underwater camera or a low sun the column is unbounded, so assume that it is visible.
        if (camera.Eye.Y < 0 || along.Y > -0.3f)
            return true;
        for (var height = -1f; height < highest + 1; height++)
        {
            if (camera.Sees(new Vector4(start + (along * ((height - start.Y) / along.Y)), (cellSize * 0.71f) + 0.7f)))
                return true;
        }

        return false;
    }

    private void Clear(uint frame)
    {
        var pixels = side / Cells;
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, side, side);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.EnableScissorTest();
        for (var i = 0; i < Cells * Cells; i++)
        {
            if (!isCleared[i])
                continue;
            var first = i;
            while ((i + 1) % Cells != 0 && isCleared[i + 1])
                i++;
            Rlgl.Scissor(first % Cells * pixels, first / Cells * pixels, (i - first + 1) * pixels, pixels);
            Rlgl.ClearScreenBuffers();
        }

        Rlgl.DisableScissorTest();
    }

    private bool Touches(Vector4 sphere, BitArray cells)
    {
        var (left, right, bottom, top) = CellsOf(sphere);
        for (var y = bottom; y <= top; y++)
        {
            for (var x = left; x <= right; x++)
            {
                if (cells[(y * Cells) + x])
                    return true;
            }
        }

        return false;
    }

    private (int Left, int Right, int Bottom, int Top) CellsOf(Vector4 sphere)
    {
        var clip = Vector3.Transform(new Vector3(sphere.X, sphere.Y, sphere.Z), view.ToClip);
        var x = (clip.X + 1) * Cells / 2;
        var y = (clip.Y + 1) * Cells / 2;
        var reach = (sphere.W + SwayMargin) / cellSize;
        return (
            Math.Max(0, Floor(x - reach)),
            Math.Min(Cells - 1, Floor(x + reach)),
            Math.Max(0, Floor(y - reach)),
            Math.Min(Cells - 1, Floor(y + reach))
        );

        static int Floor(float value) => (int)MathF.Floor(value);
    }
}
