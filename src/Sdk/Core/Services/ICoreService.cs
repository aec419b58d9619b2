namespace Norvella;

/// <summary>Marks a service module: every class that implements it is found, ordered and started by <see cref="Core"/>.</summary>
public interface ICoreService : ICoreServiceBase;
