namespace Driftrow.Content.MiniGames;

/// <summary>Moves each new model of the diver to a layer that the underwater camera also renders.</summary>
internal sealed class SeenUnderWater : Component
{
    private Transform? known;

    protected override void OnFrame()
    {
        if (Get<CharacterSkin>()!.customModel is not { } model || model == known)
            return;
        known = model;
        foreach (var part in model.Object.GetAllInChildren<MeshRenderer>())
        {
            if (part.Object.Layer == Layers.Of("Default"))
                part.Object.Layer = Layers.Of("SeaGame");
        }
    }
}
