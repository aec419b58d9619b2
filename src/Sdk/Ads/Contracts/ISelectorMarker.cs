namespace Norvella.Advertisements;

/// <summary>Marks selectors of any ad unit.</summary>
public interface ISelectorMarker;
