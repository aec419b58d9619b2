/*
 * Marks a result as a banner's; its state lives in AdResultBase.
 */
namespace Norvella.Advertisements;

public class BannerAdResult(string? placement) : AdResultBase(placement), IBannerAdResult;
