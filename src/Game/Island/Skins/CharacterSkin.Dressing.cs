using Skin = CharacterManager.Skin;

/// <summary>Applying a skin and removing the previous one.</summary>
public sealed partial class CharacterSkin
{
    /// <summary>The renderers changed by a material skin, with their original materials.</summary>
    private readonly List<(MeshRenderer Part, Material Paint)> painted = [];

    private void Dress(Skin skin, Transform place)
    {
        TakeOff(keepsModel: skin.type == Skin.TYPE.MODEL_SWAP);
        switch (skin.type)
        {
            case Skin.TYPE.MODEL_SWAP:
                defaultModel.Object.SetActive(false);
                customModel = Hang((isDisplayModel ? skin.displayModel : skin.model)!, defaultModel.Parent, skin).Transform;
                Animate(customModel);
                break;
            case Skin.TYPE.MATERIAL:
                Paint(skin.material!);
                break;
            default:
                currentObjects.Add(Hang(skin.model!, place, skin));
                break;
        }
    }

    private static SceneObject Hang(Template template, Transform? place, Skin skin) =>
        template.Build(
            place,
            item =>
            {
                item.Transform.LocalPosition = skin.posOffset;
                item.Transform.LocalAngles = skin.rotationOffset;
            }
        );

    private void TakeOff(bool keepsModel)
    {
        foreach (var (part, paint) in painted)
        {
            if (part.IsAlive())
                part.Material = paint;
        }

        painted.Clear();
        if (!customModel.IsAlive())
            return;
        Scenes.Destroy(customModel.Object);
        customModel = null;
        if (keepsModel)
            return;
        defaultModel.Object.SetActive(true);
        Animate(defaultModel);
    }

    /// <summary>Applies a material to all active mesh parts of the default model.</summary>
    private void Paint(Material paint)
    {
        foreach (var part in defaultModel.Object.GetAllInChildren<MeshRenderer>())
        {
            painted.Add((part, part.Material));
            part.Material = paint;
        }
    }

    private void Animate(Transform model)
    {
        if (model.Object.GetInChildren<CharacterAnimation>() is { } moves)
            character!.UpdateAnimation(moves);
    }
}
