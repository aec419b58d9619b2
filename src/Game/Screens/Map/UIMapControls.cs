/// <summary>Scrolls and zooms the map.</summary>
public sealed class UIMapControls : Component
{
    public ScrollView scroll = null!;
    public RawPicture image = null!;

    public void OnMapClose() { } // TODO
}
