namespace Norvella.CrossPromo;

public interface EmbeddedSquare : IAd;
