/*
 * Draws each frame in a fixed order: overlays prepare, cameras with a target render offscreen, the
 * other cameras draw the world by rising depth, overlays follow in 2D, and requested screenshots
 * are read before the buffers swap. Depending on quality and pending screenshots, the world goes
 * straight to the window or to an offscreen target that a smoothing pass then brings there.
 * Render, Blit, Clear and Read serve render targets on demand, outside that order. GPU helpers are
 * created on first use and shared by later frames.
 */
using System.IO;
using System.Numerics;
using System.Threading.Tasks;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Color = Driftrow.Engine.Graphics.Color;
using Material = Driftrow.Engine.Graphics.Material;
using Shader = Driftrow.Engine.Graphics.Shader;

namespace Driftrow.Engine.Desktop;

/// <summary>Draws into the window: the world as the cameras see it, then the overlays.</summary>
public sealed class DesktopGraphicsDevice : IGraphicsDevice
{
    /// <summary>The water's noise texture, generated in the background while the first scene is built.</summary>
    private readonly Task<Texture> waterNoise = Task.Run(WaterNoise.Build);

    private readonly Lazy<OffscreenRenderer> offscreenRenderer = new(static () => new OffscreenRenderer());
    private readonly Lazy<ReplacementRenderer> replacementRenderer = new(static () => new ReplacementRenderer());
    private readonly Lazy<Blitter> blitter = new(static () => new Blitter());
    private readonly Lazy<ScreenPass> antiAliasPass = new(static () => new ScreenPass("smooth.fragment"));
    private readonly List<string> screenshotPaths = [];
    private WorldRenderer? worldRenderer;
    /// <summary>
    /// The world before smoothing, at render scale; EnsureSize replaces it when that size changes.
    /// </summary>
    private GpuTarget? aliasedTarget;
    /// <summary>
    /// The smoothed picture before upscaling; only needed when the render size differs from the
    /// window's.
    /// </summary>
    private GpuTarget? antiAliasedTarget;

    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Medium;

    /// <summary>The overlays drawn over the world, in drawing order.</summary>
    public IList<IOverlay> Overlays { get; } = [];

    /// <summary>The triangles and draw calls of the world in the last frame.</summary>
    public (int Triangles, int Calls) DrawStats => worldRenderer?.DrawStats ?? default;

    /// <summary>Whether only frames requested by <see cref="SaveNextFrame"/> are drawn; for tools that run faster than real time.</summary>
    public bool DrawsOnlyScreenshots { get; set; }

    private static (int Width, int Height) WindowSize => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public void Capture() => RenderScene.Current.Capture();

    public void Draw(float blend)
    {
        // A skipped frame does nothing below, not even the buffer swap and event polling of
        // EndDrawing.
        if (DrawsOnlyScreenshots && screenshotPaths.Count == 0)
            return;
        // Finalizers can only queue GPU resources; Draw runs on the render thread, where they can
        // be freed.
        GpuDisposalQueue.Free();
        var (width, height) = WindowSize;
        foreach (var overlay in Overlays)
            overlay.Prepare(blend);
        Raylib.BeginDrawing();
        DrawWorld(blend, width, height);
        Begin2D(width, height);
        foreach (var overlay in Overlays)
            overlay.Draw(width, height);
        // Overlay shapes may still wait in the batch, and the screenshot reads only what has been
        // drawn. It must also come before EndDrawing, which swaps the buffers.
        Rlgl.DrawRenderBatchActive();
        SaveScreenshots(width, height);
        Raylib.EndDrawing();
    }

    public void Render(Camera camera)
    {
        if (camera.Target == null)
            throw new InvalidOperationException($"{camera} has no target to render into.");
        // Draws what is batched for the current framebuffer before the offscreen pass binds
        // another.
        Rlgl.DrawRenderBatchActive();
        var world = GetWorldRenderer();
        offscreenRenderer.Value.Render(camera, () => world.DrawSnapshot(camera));
        var (width, height) = WindowSize;
        Rlgl.Viewport(0, 0, width, height);
    }

    public void Render(Camera camera, Shader shader)
    {
        var target = camera.Target ?? throw new InvalidOperationException($"{camera} has no target to render into.");
        Clear(target, Color.Clear);
        replacementRenderer.Value.Draw(camera, target, shader);
        BindWindowFramebuffer();
    }

    public void Blit(Texture source, RenderTarget target, Material material)
    {
        Rlgl.DrawRenderBatchActive();
        blitter.Value.Blit(source, target, material);
        BindWindowFramebuffer();
    }

    public void Clear(RenderTarget target, Color color)
    {
        Rlgl.DrawRenderBatchActive();
        var packed = color.Packed;
        // Unpacks from the lowest byte up: 0x80FF0000 gives red 0, green 0, blue 255 and alpha
        // 128.
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
        Framebuffers.BindAndClear(GpuTarget.Of(target).Framebuffer, target.Width, target.Height);
        BindWindowFramebuffer();
    }

    public unsafe uint[] Read(RenderTarget target)
    {
        var texture = GpuTarget.Of(target).Texture;
        // Asks for four 8-bit channels whatever the target's own format, so that each pixel fills
        // exactly one uint.
        var data = Rlgl.ReadTexturePixels(texture, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        // The data is in native memory, so copy it to a managed array before freeing it.
        var pixels = new Span<uint>(data, target.Width * target.Height).ToArray();
        Raylib.MemFree(data);
        return pixels;
    }

    public void Release(RenderTarget target) => GpuTarget.Release(target);

    /// <summary>Saves the next rendered frame, including the UI, as a PNG file.</summary>
    public void SaveNextFrame(string path) => screenshotPaths.Add(path);

    private void DrawWorld(float blend, int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        // Lower depths draw first and higher ones over them; the sort is stable, so equal depths
        // keep the scene's order.
        var cameras = RenderScene.Current.Cameras.Where(c => c.Target == null).OrderBy(c => c.Depth).ToArray();
        if (cameras.Length == 0)
        {
            // With no camera to clear the window, the previous picture would remain behind the
            // overlays.
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            return;
        }

        // Runs once per frame, for the main camera or, without one, the camera of lowest depth.
        GetWorldRenderer().Prepare(Camera.Main ?? cameras[0], blend, Quality.ShadowSize);
        // These come before the window's cameras, so that a surface showing such a target has this
        // frame's picture.
        foreach (var camera in RenderScene.Current.Cameras.Where(c => c.RendersEveryFrame && c.Target != null))
        {
            offscreenRenderer.Value.Render(camera, () => GetWorldRenderer().Draw(camera, blend));
        }

        var framebuffer = ChooseFramebuffer(ref width, ref height);
        foreach (var camera in cameras)
        {
            ViewportClear.BindAndClear(camera, framebuffer, width, height);
            GetWorldRenderer().Draw(camera, blend);
            // Drawn in the main camera's turn, so cameras of greater depth still draw over the
            // canvases.
            if (camera == Camera.Main)
                DrawWorldCanvases(width, height);
        }

        // Framebuffer 0 is the window itself, so nothing is left to present.
        if (framebuffer != 0)
            PresentAntiAliased();
    }

    private WorldRenderer GetWorldRenderer()
    {
        // The first call waits here until the background task has built the noise.
        worldRenderer ??= new WorldRenderer(waterNoise.Result);
        worldRenderer.SetScene(RenderScene.Current);
        return worldRenderer;
    }

    /// <summary>
    /// Returns the framebuffer to draw the world into, and adjusts the size to it: the window's (0) with multisampling at full resolution,
    /// otherwise an offscreen one that is anti-aliased afterwards.
    /// </summary>
    private uint ChooseFramebuffer(ref int width, ref int height)
    {
        // Screenshots are always rendered at full resolution.
        var scale = screenshotPaths.Count > 0 ? 1 : Quality.RenderScale;
        // With SmoothEdges off, even full scale goes offscreen, and the shader pass does the
        // smoothing instead.
        if (Quality.SmoothEdges && scale == 1)
            return 0;
        // The cast truncates: 1366 at scale 0.75 is 1024.5 and becomes 1024. The minimum of 1
        // keeps the texture size valid for a tiny window.
        width = Math.Max(1, (int)(width * scale));
        height = Math.Max(1, (int)(height * scale));
        return GpuTarget.EnsureSize(ref aliasedTarget, width, height).Framebuffer;
    }

    private void DrawWorldCanvases(int width, int height)
    {
        // The viewport has the size of the framebuffer in use, while the overlays get the window's
        // size, so their layout doesn't change with the render scale.
        Rlgl.Viewport(0, 0, width, height);
        var window = WindowSize;
        foreach (var overlay in Overlays)
            overlay.DrawInWorld(window.Width, window.Height);
    }

    private void PresentAntiAliased()
    {
        var (width, height) = WindowSize;
        // At full size the smoothing pass writes straight to the window; otherwise it writes to a
        // second target, which is then stretched.
        var isFullSize = aliasedTarget!.Width == width && aliasedTarget.Height == height;
        // Create the target first: creating a texture unbinds the one that the shader is about to read.
        var framebuffer = isFullSize
            ? 0
            : GpuTarget.EnsureSize(ref antiAliasedTarget, aliasedTarget.Width, aliasedTarget.Height).Framebuffer;
        RenderState.Opaque(isUpsideDown: false);
        antiAliasPass.Value.Program.Use();
        antiAliasPass.Value.Program.Set("picture", 0, aliasedTarget.Texture);
        antiAliasPass.Value.Run(framebuffer, aliasedTarget.Width, aliasedTarget.Height);
        // Raylib's batch draws next, for the upscaling or the overlays, and needs its 2D state
        // back.
        RenderState.Restore2D();
        if (!isFullSize)
            UpscaleToWindow(antiAliasedTarget!, width, height);
    }

    private static void UpscaleToWindow(GpuTarget from, int width, int height)
    {
        Rlgl.DisableFramebuffer();
        Begin2D(width, height);
        var texture = new Texture2D
        {
            Id = from.Texture,
            Width = from.Width,
            Height = from.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        // A framebuffer's first row is the bottom one, so flip it.
        var source = new Rectangle(0, 0, from.Width, -from.Height);
        Raylib.DrawTexturePro(texture, source, new Rectangle(0, 0, width, height), Vector2.Zero, 0, Raylib_cs.Color.White);
        // Draws the quad now, while the matrices set above still apply.
        Rlgl.DrawRenderBatchActive();
    }

    private static void Begin2D(int width, int height)
    {
        Rlgl.Viewport(0, 0, width, height);
        // With 0 at the top and the height at the bottom, y grows downwards and one unit is one
        // pixel.
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(left: 0, width, height, top: 0, near: 0, far: 1));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
    }

    private unsafe void SaveScreenshots(int width, int height)
    {
        if (screenshotPaths.Count == 0)
            return;
        var data = Rlgl.ReadScreenPixels(width, height);
        var pixels = new Span<uint>(data, width * height).ToArray();
        Raylib.MemFree(data);
        // The back buffer's alpha channel is meaningless, so make every pixel opaque.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] |= 0xFF000000;
        var texture = new Texture(width, height, pixels);
        // Encoded once; each requested path gets the same bytes.
        var file = texture.EncodePng();
        foreach (var path in screenshotPaths)
        {
            if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
                Directory.CreateDirectory(folder);
            File.WriteAllBytes(path, file);
        }

        // An empty list also lets ChooseFramebuffer return to the quality's own render scale.
        screenshotPaths.Clear();
    }

    private static void BindWindowFramebuffer()
    {
        // The viewport isn't part of a framebuffer, so it would otherwise keep the last target's
        // size.
        var (width, height) = WindowSize;
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }
}
