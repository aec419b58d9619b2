using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The views of all on-screen cameras in the current step, the main camera's first.</summary>
internal sealed class WorldViews
{
    private readonly List<WorldView> views = [];
    private int count;

    public void Update()
    {
        count = 0;
        if (Camera.Main is not { } main)
            return;
        Add(main, isMain: true);
        foreach (var camera in RenderScene.Current.Cameras)
        {
            if (camera != main && camera.Target == null)
                Add(camera, isMain: false);
        }
    }

    /// <summary>Returns the first view that renders a layer; null if there is none.</summary>
    public WorldView? ForLayer(int layer)
    {
        for (var i = 0; i < count; i++)
        {
            if (views[i].RendersLayer(layer))
                return views[i];
        }

        return null;
    }

    private void Add(Camera camera, bool isMain)
    {
        if (count == views.Count)
            views.Add(new WorldView());
        views[count++].Update(camera, isMain);
    }
}
