/*
 * Lists a tester section for each result interface that has a controller class.
 */
using Norvella.Advertisements;
using Norvella.Utility;

namespace Norvella.TesterGUI.Advertisements;

/// <summary>The tester page of all ad units.</summary>
public sealed class AdvertisementsFoldout : ITesterGUIFoldout
{
    public string Name => "Advertisements Tester";

    public void FillContent(IElementFactory factory)
    {
        factory.AddLabel("Available ad units:");
        foreach (var resultType in AdvertisementsService.GetAdResultTypes())
        {
            // The result type is known only at run time, so the section's generic class is closed
            // by reflection. The arguments must match its constructor: factory, then unit name.
            var type = typeof(AdvertisementsControllerFoldout<>).MakeGenericType(resultType);
            var unit = (IVisualElement)ReflectionUtility.CreateInstance(type, factory, AdUnitNameAttribute.Of(resultType))!;
            factory.Add(unit.GetVisualElement());
        }
    }
}
