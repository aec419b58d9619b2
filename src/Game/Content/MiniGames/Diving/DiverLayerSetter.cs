namespace Driftrow.Content.MiniGames;

/// <summary>Moves each new model of the diver to a layer that the underwater camera also renders.</summary>
internal sealed class DiverLayerSetter : Component
{
    private Transform? lastModel;

    protected override void OnFrame()
    {
        if (Get<CharacterSkin>()!.customModel is not { } model || model == lastModel)
            return;
        lastModel = model;
        foreach (var part in model.Object.GetAllInChildren<MeshRenderer>())
        {
            if (part.Object.Layer == Layers.Of("Default"))
                part.Object.Layer = Layers.Of("SeaGame");
        }
    }
}
