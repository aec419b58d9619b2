/// <summary>Paints a rectangle of a <see cref="PaintableObject"/> without the cursor.</summary>
public static class TexturePainterQuad
{
    /// <summary>Paints the rectangle. Does not raise <see cref="PaintableObject.onPainted"/>.</summary>
    /// <param name="resolution">Pixels along the rectangle's longer side.</param>
    /// <param name="centre">The rectangle's centre. Like the two directions, it is in world space.</param>
    /// <param name="normal">The offset from the centre to the camera that renders the rectangle.</param>
    /// <param name="size">Width and height in world units.</param>
    public static void PaintQuad(PaintableObject paintable, int resolution, Vector3 centre, Vector3 normal, Vector3 up, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return;

        var brush = TexturePainterConfiguration.NewCoordinateTarget(resolution, resolution);
        var holder = new SceneObject("TexturePainterQuadCamera")
        {
            Transform = { Position = centre + normal, Rotation = Angles.LookRotation(-normal, up) },
        };
        try
        {
            holder
                .Add<Camera>(camera =>
                {
                    camera.IsOrthographic = true;
                    camera.OrthographicSize = size.Y / 2;
                    camera.Near = 0.01f;
                    camera.Far = 50;
                    camera.Target = brush;
                    camera.LayerMask = 1 << paintable.Object.Layer;
                    camera.Viewport = size.X > size.Y ? new(0, 0, 1, size.Y / size.X) : new(0, 0, size.X / size.Y, 1);
                })
                .RenderWithShader(paintable.config.brushShader);
            paintable.Apply(brush);
        }
        finally
        {
            brush.Release();
            Scenes.DestroyNow(holder);
        }
    }
}
