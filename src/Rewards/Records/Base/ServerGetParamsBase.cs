/// <summary>A GET request that takes parameters.</summary>
public abstract class ServerGetParamsBase : ServerGet;
