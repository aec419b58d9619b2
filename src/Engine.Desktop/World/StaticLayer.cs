using System.Collections;
using System.Numerics;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// Manages the cached layer of a shadow or height map, which holds the static objects. The map is divided into cells. A cell is redrawn
/// only after an object in it became static or stopped being static, and only when the camera can see it.
/// </summary>
/// <param name="resolution">Pixels along each side of the map.</param>
internal sealed class StaticLayer(int resolution)
{
    private const int CellsPerSide = 16;

    /// <summary>The margin added to bounding spheres, for leaves that sway.</summary>
    private const float SwayMargin = 0.3f;

    private readonly BitArray isStale = new(CellsPerSide * CellsPerSide, true);
    private readonly BitArray isCleared = new(CellsPerSide * CellsPerSide);
    private readonly BitArray isVisible = new(CellsPerSide * CellsPerSide);
    private View view;
    private float cellSize;
    private int restVersion;

    /// <summary>The pixels of the map that the camera needs.</summary>
    public PixelRect VisiblePixels { get; private set; }

    /// <summary>Marks all cells as stale. Call it when the map's view has changed.</summary>
    /// <param name="from">An orthographic view.</param>
    /// <param name="width">The width of the view, in world units.</param>
    public void Reset(View from, float width)
    {
        view = from;
        cellSize = width / CellsPerSide;
        isStale.SetAll(true);
    }

    /// <summary>Clears the visible stale cells and collects their static objects. Returns false if there are no such cells.</summary>
    /// <param name="maxHeight">The greatest height at which the map is sampled.</param>
    public bool Refresh(RenderScene scene, View camera, float maxHeight, uint framebuffer, MeshBatches batches, float blend)
    {
        MarkStaleCells(scene);
        FindVisible(camera, maxHeight);
        isCleared.SetAll(true);
        if (!isCleared.And(isStale).And(isVisible).HasAnySet())
            return false;
        isStale.Xor(isCleared);
        Clear(framebuffer);
        // An object that also overlaps other cells is drawn there again, which is harmless.
        batches.Begin(view.Eye, isShadow: true);
        foreach (var item in scene.Renderers)
        {
            if (item.CastsShadow && item.IsAtRest && view.Intersects(item.BoundingSphere) && Touches(item.BoundingSphere, isCleared))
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
            if (item.CastsShadow && !item.IsAtRest && TouchesVisibleCell(item.BoundingSphere))
                item.Draw(batches, item.PoseAt(blend), blend);
        }
    }

    /// <summary>Whether a bounding sphere overlaps a visible cell.</summary>
    public bool TouchesVisibleCell(Vector4 sphere) => view.Intersects(sphere) && Touches(sphere, isVisible);

    private void MarkStaleCells(RenderScene scene)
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
                    isStale[(y * CellsPerSide) + x] = true;
            }
        }
    }

    private void FindVisible(View camera, float maxHeight)
    {
        var left = CellsPerSide;
        var right = -1;
        var bottom = CellsPerSide;
        var top = -1;
        for (var i = 0; i < CellsPerSide * CellsPerSide; i++)
        {
            var (x, y) = (i % CellsPerSide, i / CellsPerSide);
            isVisible[i] = IsVisible(x, y, camera, maxHeight);
            if (isVisible[i])
            {
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                bottom = Math.Min(bottom, y);
                top = Math.Max(top, y);
            }
        }

        var pixels = resolution / CellsPerSide;
        VisiblePixels =
            right < 0 ? default : new PixelRect(left * pixels, bottom * pixels, (right - left + 1) * pixels, (top - bottom + 1) * pixels);
    }

    /// <summary>Whether the camera sees the column of space that a cell covers, tested with spheres from sea level upwards.</summary>
    private bool IsVisible(int x, int y, View camera, float maxHeight)
    {
        var start = Vector3.Transform(
            new Vector3(x + 0.5f - (CellsPerSide / 2), y + 0.5f - (CellsPerSide / 2), 0) * cellSize,
            view.ToWorld
        );
        var along = Vector3.TransformNormal(Vector3.UnitZ, view.ToWorld);
        // With an underwater camera or a low sun the column is unbounded, so assume that it is visible.
        if (camera.Eye.Y < 0 || along.Y > -0.3f)
            return true;
        for (var height = -1f; height < maxHeight + 1; height++)
        {
            if (camera.Intersects(new Vector4(start + (along * ((height - start.Y) / along.Y)), (cellSize * 0.71f) + 0.7f)))
                return true;
        }

        return false;
    }

    private void Clear(uint framebuffer)
    {
        var pixels = resolution / CellsPerSide;
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, resolution, resolution);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.EnableScissorTest();
        for (var i = 0; i < CellsPerSide * CellsPerSide; i++)
        {
            if (!isCleared[i])
                continue;
            var first = i;
            while ((i + 1) % CellsPerSide != 0 && isCleared[i + 1])
                i++;
            Rlgl.Scissor(first % CellsPerSide * pixels, first / CellsPerSide * pixels, (i - first + 1) * pixels, pixels);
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
                if (cells[(y * CellsPerSide) + x])
                    return true;
            }
        }

        return false;
    }

    private (int Left, int Right, int Bottom, int Top) CellsOf(Vector4 sphere)
    {
        var clip = Vector3.Transform(new Vector3(sphere.X, sphere.Y, sphere.Z), view.ToClip);
        var x = (clip.X + 1) * CellsPerSide / 2;
        var y = (clip.Y + 1) * CellsPerSide / 2;
        var radius = (sphere.W + SwayMargin) / cellSize;
        return (
            Math.Max(0, Floor(x - radius)),
            Math.Min(CellsPerSide - 1, Floor(x + radius)),
            Math.Max(0, Floor(y - radius)),
            Math.Min(CellsPerSide - 1, Floor(y + radius))
        );

        static int Floor(float value) => (int)MathF.Floor(value);
    }
}
