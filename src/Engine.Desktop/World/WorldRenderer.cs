using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Draws a <see cref="RenderScene"/>: first the shadow map, then opaque meshes, water, sky and transparent meshes.</summary>
internal sealed class WorldRenderer
{
    private const float NoWaterLevel = -1000;

    /// <summary>Shader time wraps after ten hours; beyond that, float precision would make the waves stutter.</summary>
    private const double ShaderTimePeriod = 36000;

    private readonly MeshPrograms shadowed = new();
    private readonly MeshPrograms unshadowed = new("NO_SHADOWS");
    private readonly MeshBatches batches = new();
    private readonly HeightMap heights = new();
    private readonly WaterRenderer sea;
    private readonly SkyRenderer sky;
    private readonly uint black = Framebuffers.CreateBlackTexture();
    private RenderScene scene = new();
    private ShadowMap? shadows;
    private int shadowSize;
    private float time;

    /// <param name="noise">See <see cref="WaterNoise"/>.</param>
    public WorldRenderer(Texture noise)
    {
        sea = new WaterRenderer(noise);
        sky = new SkyRenderer(noise);
    }

    /// <summary>The time in seconds that shaders use to animate waves and leaves.</summary>
    public static float ShaderTime => (float)(Clock.Time % ShaderTimePeriod);

    /// <summary>Triangles and draw calls since <see cref="Prepare(Camera, float, int)"/>, by all cameras.</summary>
    public (int Triangles, int Calls) DrawStats { get; private set; }

    /// <summary>Sets the scene to draw. If it is a different one, the cached maps are invalidated.</summary>
    public void SetScene(RenderScene current)
    {
        if (scene == current)
            return;
        scene = current;
        shadows?.Invalidate();
        heights.Invalidate();
        sea.Invalidate();
    }

    /// <summary>Updates the shadow, height and water maps, which all cameras share in this frame.</summary>
    public void Prepare(Camera main, float blend, int wantedShadowSize)
    {
        DrawStats = default;
        time = ShaderTime;
        ChangeShadowSize(wantedShadowSize);
        if (!main.UsesShadowMaps)
            return;
        var pose = main.PoseAt(blend);
        var view = new View(pose, main.Projection);
        var area = GroundArea.SeenBy(main, pose);
        RenderState.Opaque(isUpsideDown: false);
        shadows?.Update(scene, (main.Daylight ?? scene.Daylight).SunDirection, area, view, blend, time);
        heights.Update(scene, area, view, blend);
        if (scene.Water != null)
            sea.Update(scene, pose.Translation);
    }

    /// <summary>Draws a camera's view, interpolated between the last two steps, into the bound framebuffer and viewport.</summary>
    public void Draw(Camera camera, float blend)
    {
        var isWindow = camera.Target == null;
        var view = new View(camera.PoseAt(blend), camera.Projection, isUpsideDown: !isWindow);
        batches.Begin(view.Eye, isShadow: false);
        foreach (var item in scene.Renderers)
        {
            if (RendersLayer(camera, item.Object.Layer) && view.Intersects(item.BoundingSphere))
                item.Draw(batches, item.PoseAt(blend), blend);
        }

        scene.DrawOneFrameMeshes(batches, blend, camera.LayerMask, view.Intersects);
        // An overlay camera that only shows world canvases has no meshes to draw.
        if (camera.IsOverlay && batches.BatchCount == 0)
            return;
        DrawBatches(camera, view, hasMaps: isWindow && camera.UsesShadowMaps);
        DrawStats = (DrawStats.Triangles + batches.TriangleCount, DrawStats.Calls + batches.BatchCount);
    }

    /// <summary>Draws a camera's view for a texture: flipped vertically, without interpolation or shadows.</summary>
    public void DrawSnapshot(Camera camera)
    {
        var view = new View(camera.Transform.LocalToWorld, camera.Projection, isUpsideDown: true);
        batches.Begin(view.Eye, isShadow: false);
        foreach (var item in scene.Renderers)
        {
            if (RendersLayer(camera, item.Object.Layer) && view.Intersects(item.CurrentBoundingSphere))
                item.DrawNow(batches);
        }

        DrawBatches(camera, view, hasMaps: false);
    }

    private static bool RendersLayer(Camera camera, int layer) => (camera.LayerMask & (1 << layer)) != 0;

    private void DrawBatches(Camera camera, View view, bool hasMaps)
    {
        var daylight = camera.Daylight ?? scene.Daylight;
        var programs = hasMaps && shadows != null ? shadowed : unshadowed;
        batches.Upload();
        RenderState.Opaque(view.IsUpsideDown);
        programs.Begin(program => Prepare(program, view, daylight, hasMaps));
        batches.DrawOpaque(programs.Bind);
        if (scene.Water is { } water && RendersLayer(camera, water.Object.Layer) && view.Eye.Y > water.Transform.Position.Y)
        {
            sea.Draw(water, view, time, hasMaps && shadows != null, program => SetLighting(program, view, daylight, hasMaps));
        }

        var showsSky = camera is { IsOrthographic: false, IsOverlay: false, Background: null, Daylight: null };
        if (showsSky)
            sky.Draw(camera, view, time, program => SetLighting(program, view, daylight, hasMaps: false));
        programs.ResetBinding();

        RenderState.DepthOnly();
        batches.DrawTransparent(programs.Bind, depthOnly: true);
        RenderState.Transparent();
        // A new way of blending makes the library draw something, with a program of its own.
        programs.ResetBinding();
        batches.DrawTransparent(programs.Bind, depthOnly: false);
        RenderState.Restore2D();
    }

    private void Prepare(ShaderProgram program, View view, Daylight daylight, bool hasMaps)
    {
        SetLighting(program, view, daylight, hasMaps);
        program.Set("viewProjection", view.ToClip);
        program.Set("time", time);
        program.Set("heightMap", TextureSlots.Heights, hasMaps ? heights.Texture : black);
        program.Set("heightArea", heights.Area);
        program.Set("waterLevel", WaterLevelFor(view, hasMaps));
    }

    /// <summary>Returns the height below which meshes are tinted as underwater. A camera below the surface sees no tint.</summary>
    private float WaterLevelFor(View view, bool hasMaps)
    {
        var level = scene.Water?.Transform.Position.Y ?? NoWaterLevel;
        return hasMaps && view.Eye.Y > level ? level : NoWaterLevel;
    }

    private void SetLighting(ShaderProgram program, View view, Daylight daylight, bool hasMaps)
    {
        var shadow = hasMaps ? shadows : null;
        program.Set("sunDirection", daylight.SunDirection);
        program.Set("sun", daylight.Sun);
        program.Set("sky", daylight.Sky);
        program.Set("ground", daylight.Ground);
        program.Set("haze", daylight.Haze);
        program.Set("hazeReach", daylight.HazeDistance);
        program.Set("eye", view.Eye);
        if (shadow == null)
            return;
        program.Set("shadowMap", TextureSlots.Shadows, shadow.Texture);
        program.Set("toShadow", shadow.View.ToClip);
    }

    private void ChangeShadowSize(int wanted)
    {
        if (wanted == shadowSize)
            return;
        shadowSize = wanted;
        shadows?.Free();
        shadows = wanted > 0 ? new ShadowMap(wanted) : null;
    }
}
