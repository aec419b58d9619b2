/*
 * Gives the sized buffer a fixed element type, the console's messages.
 */
namespace Norvella.TesterGUI;

public sealed class MessageBuffer(int size) : Buffer<ConsoleMessage>(size);
