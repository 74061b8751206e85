/*
 * Runs scripts through Player and checks the picture it writes and the complaint it makes. Play
 * hands over said.Add, so the player's messages gather in said.
 */
using Look;

namespace Tests;

public sealed class LookTests : World
{
    readonly List<string> said = [];

    public LookTests() => Content.Ready();

    [Fact]
    public void A_script_plays_the_game_and_pictures_it()
    {
        Assert.True(Play("""
            size 320x568; level 12    # half as large
            wait LetterPanel; wait 2
            swipe PLAY
            wait 0.5
            picture 'a word'
            expect LevelNumLab "12"
            """), string.Join('\n', said));
        // Bytes 16 to 23 of a PNG hold width and height, high byte first. The lower two of each
        // suffice here: 320 is 1 and 64, 568 is 2 and 56.
        var png = File.ReadAllBytes(DataFolder.File("a word.png"));
        Assert.Equal((320, 568), (png[18] << 8 | png[19], png[22] << 8 | png[23]));
    }

    [Theory]
    [InlineData("open GameStageSettingView; tap Nowhere", "it is not there")]
    [InlineData("open GameStageSettingView; no ContentBg", "there is InterfaceRoot/Canvas/NormalLayer/GameStageSettingView/ContentBg")]
    [InlineData("open GameStageSettingView\nwait 1; dance", "line 2, dance : no such command")]
    [InlineData("open Nothing", "there is no such view")]
    public void What_is_missing_is_said(string script, string answer)
    {
        Assert.False(Play(script));
        Assert.Contains(answer, Assert.Single(said));
    }

    bool Play(string script) => new Player(DataFolder.Path, said.Add).Play(script);
}
