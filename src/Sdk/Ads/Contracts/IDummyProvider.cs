namespace Norvella.Advertisements;

/// <summary>Marks providers for tests, which take part only where the configuration asks for them.</summary>
public interface IDummyProvider;
