#pragma warning disable IDE0130 // It is found by this name.

namespace Norvella.Advertisements.Selectors;

/// <summary>Stands for the usual selector where a test needs it to be there.</summary>
public sealed class PatternSelector<T> : FirstReadySelector<T> where T : class, IAdResult;
