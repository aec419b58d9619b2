/*
 * Changes how a character looks and undoes the previous change. ApplySkin first calls RemoveSkin,
 * then swaps the model, replaces materials or attaches a prop, depending on the skin's type. Model
 * and material changes are undone from customModel and originalMaterials. Props are only added to
 * currentObjects here, so the caller has to destroy the old ones before ApplySkin runs.
 */
using Skin = CharacterManager.Skin;

/// <summary>Applying a skin and removing the previous one.</summary>
public sealed partial class CharacterSkin
{
    /// <summary>The renderers changed by a material skin, with their original materials.</summary>
    private readonly List<(MeshRenderer Part, Material Material)> originalMaterials = [];

    private void ApplySkin(Skin skin, Transform parent)
    {
        // Has to come before the switch: ApplyMaterial records whatever materials it finds as the
        // originals, so a material skin still in place would later be restored as if it were the
        // default look.
        RemoveSkin(keepsModel: skin.type == Skin.TYPE.MODEL_SWAP);
        switch (skin.type)
        {
            case Skin.TYPE.MODEL_SWAP:
                defaultModel.Object.SetActive(false);
                customModel = Attach((isDisplayModel ? skin.displayModel : skin.model)!, defaultModel.Parent, skin).Transform;
                BindAnimation(customModel);
                break;
            case Skin.TYPE.MATERIAL:
                ApplyMaterial(skin.material!);
                break;
            default:
                currentObjects.Add(Attach(skin.model!, parent, skin));
                break;
        }
    }

    private static SceneObject Attach(Template template, Transform? parent, Skin skin) =>
        template.Build(
            parent,
            item =>
            {
                item.Transform.LocalPosition = skin.posOffset;
                item.Transform.LocalAngles = skin.rotationOffset;
            }
        );

    private void RemoveSkin(bool keepsModel)
    {
        foreach (var (part, material) in originalMaterials)
        {
            if (part.IsAlive())
                part.Material = material;
        }

        originalMaterials.Clear();
        if (!customModel.IsAlive())
            return;
        Scenes.Destroy(customModel.Object);
        customModel = null;
        // When another model swap follows, the default model stays hidden and ApplySkin binds the
        // new model's animation.
        if (keepsModel)
            return;
        defaultModel.Object.SetActive(true);
        BindAnimation(defaultModel);
    }

    /// <summary>Applies a material to all active mesh parts of the default model.</summary>
    private void ApplyMaterial(Material material)
    {
        foreach (var part in defaultModel.Object.GetAllInChildren<MeshRenderer>())
        {
            originalMaterials.Add((part, part.Material));
            part.Material = material;
        }
    }

    private void BindAnimation(Transform model)
    {
        if (model.Object.GetInChildren<CharacterAnimation>() is { } animation)
            character!.UpdateAnimation(animation);
    }
}
