namespace AssetBuilder;

/// <summary>
/// One kind of work: art, sounds, tables. It only says which jobs there are; the builder does those whose files have changed.
/// The code of a step lies in the folder named like its namespace's last part, and a change there does its jobs anew.
/// </summary>
public interface IStep
{
    IEnumerable<Job> Plan(Sources assets);
}
