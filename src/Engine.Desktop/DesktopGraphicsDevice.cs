using System.Numerics;
using System.Threading.Tasks;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Desktop.World;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop;

/// <summary>Draws into the window: the world as the cameras see it, then the overlays.</summary>
public sealed partial class DesktopGraphicsDevice : IGraphicsDevice
{
    /// <summary>The water's noise texture, generated in the background while the first scene is built.</summary>
    private readonly Task<Texture> waterNoise = Task.Run(WaterNoise.Build);
    private readonly Lazy<OffscreenRenderer> studio = new(static () => new OffscreenRenderer());
    private readonly Lazy<ScreenPass> smooth = new(static () => new ScreenPass("smooth.fragment"));
    private WorldRenderer? painter;
    private GpuTarget? rough;
    private GpuTarget? small;

    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Medium;

    /// <summary>The overlays drawn over the world, in drawing order.</summary>
    public IList<IOverlay> Overlays { get; } = [];

    /// <summary>The triangles and draw calls of the world in the last frame.</summary>
    public (int Triangles, int Calls) Load => painter?.Load ?? default;

    private static (int Width, int Height) WindowSize => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public void Capture() => RenderScene.Current.Capture();

    public void Draw(float blend)
    {
        if (DrawsOnlyScreenshots && wanted.Count == 0)
            return;
        GpuDisposalQueue.Free();
        var (width, height) = WindowSize;
        foreach (var overlay in Overlays)
            overlay.Prepare(blend);
        Raylib.BeginDrawing();
        DrawWorld(blend, width, height);
        BeginFlat(width, height);
        foreach (var overlay in Overlays)
            overlay.Draw(width, height);
        Rlgl.DrawRenderBatchActive();
        SavePictures(width, height);
        Raylib.EndDrawing();
    }

    public void Render(Camera camera)
    {
        if (camera.Target == null)
            throw new InvalidOperationException($"{camera} has no target to render into.");
        Rlgl.DrawRenderBatchActive();
        var world = Painter();
        studio.Value.Take(camera, () => world.DrawStill(camera));
        var (width, height) = WindowSize;
        Rlgl.Viewport(0, 0, width, height);
    }

    public unsafe uint[] Read(RenderTarget target)
    {
        var texture = GpuTarget.Of(target).Texture;
        var data = Rlgl.ReadTexturePixels(texture, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Span<uint>(data, target.Width * target.Height).ToArray();
        Raylib.MemFree(data);
        return pixels;
    }

    private static void BeginFlat(int width, int height)
    {
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(left: 0, width, height, top: 0, near: 0, far: 1));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
    }

    private WorldRenderer Painter()
    {
        painter ??= new WorldRenderer(waterNoise.Result);
        painter.Watch(RenderScene.Current);
        return painter;
    }

    private void DrawWorld(float blend, int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        var cameras = RenderScene.Current.Cameras.Where(c => c.Target == null).OrderBy(c => c.Depth).ToArray();
        if (cameras.Length == 0)
        {
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            return;
        }

        Painter().Prepare(Camera.Main ?? cameras[0], blend, Quality.ShadowSize);
        foreach (var camera in RenderScene.Current.Cameras.Where(c => c.IsLive && c.Target != null))
        {
            studio.Value.Take(camera, () => Painter().Draw(camera, blend));
        }

        var frame = FrameFor(ref width, ref height);
        foreach (var camera in cameras)
        {
            ViewportClear.Part(camera, frame, width, height);
            Painter().Draw(camera, blend);
            if (camera == Camera.Main)
                DrawSigns(width, height);
        }

        if (frame != 0)
            ShowSmoothed();
    }

    private void DrawSigns(int width, int height)
    {
        Rlgl.Viewport(0, 0, width, height);
        var window = WindowSize;
        foreach (var overlay in Overlays)
            overlay.DrawInWorld(window.Width, window.Height);
    }

    /// <summary>
    /// Returns the framebuffer to draw the world into, and adjusts the size to it: the window's (0) with multisampling at full resolution,
    /// otherwise an offscreen one that is anti-aliased afterwards.
    /// </summary>
    private uint FrameFor(ref int width, ref int height)
    {
        // Screenshots are always rendered at full resolution.
        var scale = wanted.Count > 0 ? 1 : Quality.RenderScale;
        if (Quality.SmoothEdges && scale == 1)
            return 0;
        width = Math.Max(1, (int)(width * scale));
        height = Math.Max(1, (int)(height * scale));
        return GpuTarget.Sized(ref rough, width, height).Frame;
    }

    private void ShowSmoothed()
    {
        var (width, height) = WindowSize;
        var isWhole = rough!.Width == width && rough.Height == height;
        // Create the target first: creating a texture unbinds the one that the shader is about to read.
        var frame = isWhole ? 0 : GpuTarget.Sized(ref small, rough.Width, rough.Height).Frame;
        RenderState.Opaque(isUpsideDown: false);
        smooth.Value.Program.Use();
        smooth.Value.Program.Set("picture", 0, rough.Texture);
        smooth.Value.Fill(frame, rough.Width, rough.Height);
        RenderState.Flat();
        if (!isWhole)
            Enlarge(small!, width, height);
    }

    private static void Enlarge(GpuTarget from, int width, int height)
    {
        Rlgl.DisableFramebuffer();
        BeginFlat(width, height);
        var picture = new Texture2D
        {
            Id = from.Texture,
            Width = from.Width,
            Height = from.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        // A framebuffer's first row is the bottom one, so flip it.
        var whole = new Rectangle(0, 0, from.Width, -from.Height);
        Raylib.DrawTexturePro(picture, whole, new Rectangle(0, 0, width, height), Vector2.Zero, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
    }
}
