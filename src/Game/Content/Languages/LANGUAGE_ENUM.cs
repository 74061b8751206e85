/// <summary>The names end files and saves; "all" is none in particular.</summary>
public enum LANGUAGE_ENUM { all, en, de, fr, ja, it, es, pt, pl, no, sv, da, cs, nl, id, us }
