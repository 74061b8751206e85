/*
 * Ranks messages by how much gets through, so the order matters: Log compares with >=, and at
 * Warning (3) an Error (2) is written while Normal (4) is held back.
 */
namespace QTK;

public enum LogLevel { None, Exception, Error, Warning, Normal, Max }
