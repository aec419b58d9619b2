namespace Norvella.CrossPromo;

public interface MoreGames : IAd;
