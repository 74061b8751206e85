/// <summary>A row of a level file, which reads its compound cells itself.</summary>
public interface ICSV
{
    /// <summary>Called once, right after the cells were filled in.</summary>
    /// <exception cref="LevelFormatException">A cell makes no sense.</exception>
    void Analysis();
}
