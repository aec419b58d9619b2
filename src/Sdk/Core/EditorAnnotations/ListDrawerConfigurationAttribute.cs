/*
 * Only carries options for an editor to read; with no arguments, the count, add button, functional
 * buttons and foldout are on and the search bar is off.
 */
namespace Norvella;

/// <summary>Display options for a list field in configuration editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ListDrawerConfigurationAttribute : Attribute
{
    public bool IncludeElementsCount { get; set; } = true;

    public bool IncludeSearchBar { get; set; }

    public int ItemsPerPage { get; set; }

    public bool DrawAddButton { get; set; } = true;

    public bool FunctionalButtons { get; set; } = true;

    public bool EnableFoldout { get; set; } = true;

    public Type? ModificationHandlerType { get; set; }
}
