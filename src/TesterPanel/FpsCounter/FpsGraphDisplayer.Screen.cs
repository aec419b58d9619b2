using System.Numerics;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.TesterGUI;

// Displays the graph on a canvas sorted just above the panel, which ignores the pointer. Edges are screen fractions from the upper left.
public sealed partial class FpsGraphDisplayer
{
    private const float TextInset = 5;

    private Canvas? canvas;
    private RawImage picture = null!;
    private Label[] labels = [];
    private Vector2 screen;

    public float XStart
    {
        get;
        set => SetEdge(out field, value);
    }

    public float XEnd
    {
        get;
        set => SetEdge(out field, value);
    }

    public float YStart
    {
        get;
        set => SetEdge(out field, value);
    }

    public float YEnd
    {
        get;
        set => SetEdge(out field, value);
    }

    /// <summary>The graph's rectangle in pixels from the upper left.</summary>
    public UiRect currentRect { get; private set; }

    private static Vector2 ScreenSize => Host.Current.Platform.Window.Size;

    /// <param name="rect">The rectangle, measured from the upper left.</param>
    /// <param name="normalized">Whether the rectangle is in fractions of the screen instead of pixels.</param>
    public void SetRect(UiRect rect, bool normalized)
    {
        var fullSize = normalized ? Vector2.One : Vector2.Max(ScreenSize, Vector2.One);
        XStart = rect.X / fullSize.X;
        XEnd = (rect.X + rect.Width) / fullSize.X;
        YStart = rect.Y / fullSize.Y;
        YEnd = (rect.Y + rect.Height) / fullSize.Y;
    }

    public void RecaluclateRect()
    {
        screen = ScreenSize;
        var (start, end) = (new Vector2(XStart, YStart), new Vector2(XEnd, YEnd));
        currentRect = new UiRect(Vector2.Min(start, end) * screen, Vector2.Abs(end - start) * screen);
    }

    /// <summary>Creates or updates the graph's elements on the screen.</summary>
    public void OnGUI()
    {
        if (screen != ScreenSize)
            RecaluclateRect();
        if (!canvas.IsAlive())
            BuildElements();
        picture.SetSize(currentRect.Width, currentRect.Height);
        picture.Position = new Vector2(currentRect.X, -currentRect.Y);
        for (var i = 0; i < labels.Length; i++)
            labels[i].Text = stats[i];
    }

    public void RemoveFromScreen() => Scenes.Destroy(canvas?.Object);

    private void SetEdge(out float edge, float value)
    {
        edge = value;
        RecaluclateRect();
    }

    private void BuildElements()
    {
        canvas = Make<Canvas>("TesterGUI FPS Graph");
        Scenes.KeepAcrossScenes(canvas.Object);
        // Anchored children of a column ignore the safe area, so positions on this canvas are window pixels.
        canvas.FixedScale = 1;
        canvas.Arrange = Arrangement.Column;
        canvas.SortOrder = (int)TesterGUIConfigNode.Current.DisplayConfiguration.sortingOrder + 1;
        picture = canvas.Put(Make<RawImage>("Graph")).At(Anchors.TopLeft);
        picture.Texture = texture;
        labels = [MakeLabel(0), MakeLabel(1)];
    }

    private Label MakeLabel(int line)
    {
        var look = UIElementExtensions.ToolText with
        {
            Size = settings.fontSize,
            Color = Color.White.WithAlpha(Math.Min(1, Opacity * 1.5f)),
            Outline = 0.08f,
        };
        var label = picture
            .Put(Text("", look))
            .At(Anchors.TopEdge, TextInset, -TextInset - (line * (settings.fontSize + 3)))
            .High(settings.fontSize + 5);
        label.Wraps = false;
        return label;
    }
}
