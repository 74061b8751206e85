/*
 * Wait comes first, so a new command has it by default.
 */
namespace QTK;

public enum CommandState { Wait, Execute, Finish }
