/// <summary>A POST request that carries a one-time key, fetched from its path followed by "/request".</summary>
public abstract class ServerPostSigned : ServerPost;
