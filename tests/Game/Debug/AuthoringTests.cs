/*
 * Tries the file helpers and the smallest saved model by writing through one call or instance and
 * reading back through another.
 */
namespace Tests;

public sealed class AuthoringTests : World
{
    [Fact]
    public void Files_that_are_missing_read_as_null_and_a_new_folder_is_empty()
    {
        string folder = Path.Combine(Home, "drafts"), file = Path.Combine(folder, "old", "story.txt");
        // Nothing is on disk yet, so all three calls have to answer null instead of throwing.
        Assert.Equal((null, null, null), (FileExplore.ReadFile(file), FileExplore.getFiles(folder, true), FileExplore.GetDirs(folder, true)));
        FileExplore.createDir(Path.GetDirectoryName(file));
        FileExplore.SaveFile(file, "once");
        Assert.Equal(("once", 0, 1), (FileExplore.ReadFile(file), FileExplore.getFiles(folder, false).Length, FileExplore.getFiles(folder, true).Length));
        // On a folder that exists this starts afresh: drafts held the folder old until now, and
        // the next line finds none.
        FileExplore.createDir(folder);
        Assert.Empty(FileExplore.GetDirs(folder, true));
    }

    [Fact]
    public void The_smallest_model_keeps_its_records()
    {
        TestModel first = new(), second = new();
        first.InitModel();
        first.AddTestVO(new() { id = 7 });
        // A null record is dropped, so the saved list below holds id 7 alone.
        first.AddTestVO(null);
        first.SaveTestList();
        second.InitModel();
        Assert.Equal(("""{"list":[{"id":7,"name":"name","isOk":true}]}""", true), (Store.Get("TEST_INFO"), second.GetTestVOById(7).isOk));
    }
}
