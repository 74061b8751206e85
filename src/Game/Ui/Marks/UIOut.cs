/*
 * A Bind under its own type, with naming inherited unchanged.
 */
namespace QTK;

public sealed class UIOut : Bind;
