/*
 * Describes the callback through which native web view events reach the controllers.
 */
namespace Norvella.CrossPromo;

public delegate void AndroidAdEventReceivedDelegate(string adId, string eventId, string? data);
