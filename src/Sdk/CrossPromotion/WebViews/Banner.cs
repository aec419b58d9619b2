namespace Norvella.CrossPromo;

public interface Banner : IAd;
