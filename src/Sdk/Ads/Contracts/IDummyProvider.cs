namespace Norvella.Advertisements;

/// <summary>Marks test providers, which are used only when the configuration enables them.</summary>
public interface IDummyProvider;
