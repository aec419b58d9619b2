/*
 * Shows just a titled section: GetViewElement bypasses the base class, so no switches are created,
 * enabled stays false and CurrentFilter stays empty.
 */
namespace Norvella.TesterGUI;

/// <summary>A filter group without options.</summary>
public sealed class CustomStringSubFilter(IElementFactory factory, ConsoleLineHandlerConfiguration? config) : FilterSubFoldout(factory)
{
    public ConsoleLineHandlerConfiguration? config { get; } = config;

    public override string Name => "Custom";

    public override List<string> GetFilterOptions() => [];

    public override UiElement GetViewElement() => factory.GetSubFoldout(Name);
}
