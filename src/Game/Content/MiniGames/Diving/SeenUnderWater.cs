namespace Driftrow.Content.MiniGames;

/// <summary>Puts each new model of the diver on a layer that the under-water camera renders too.</summary>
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
