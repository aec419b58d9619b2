/*
 * Marks a result as app-open; its state lives in AdResultBase.
 */
namespace Norvella.Advertisements;

public class AppOpenAdResult(string? placement) : AdResultBase(placement), IAppOpenAdResult;
