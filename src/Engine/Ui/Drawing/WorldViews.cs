using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>What the cameras on the screen see in this step, the main one first.</summary>
internal sealed class WorldViews
{
    private readonly List<WorldView> views = [];
    private int count;

    public void Renew()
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

    /// <summary>The view in which things of a layer are seen; null while no camera shows them.</summary>
    public WorldView? Of(int layer)
    {
        for (var i = 0; i < count; i++)
        {
            if (views[i].Sees(layer))
                return views[i];
        }

        return null;
    }

    private void Add(Camera camera, bool isMain)
    {
        if (count == views.Count)
            views.Add(new WorldView());
        views[count++].Renew(camera, isMain);
    }
}
