/*
 * Watches the puppet in the letter panel: on level 1 it shows, hides while a letter is pressed,
 * returns after a release without a word, and goes once a word is found.
 */
using QTK;

namespace Tests;

/// <summary>Who has never played sees how.</summary>
public sealed class FirstWordTests : ScreenWorld
{
    static bool IsShown => Screen.LetterPanel.GetComponentInChildren<Puppet>().Exists();

    [Fact]
    public void A_finger_draws_the_first_word_until_the_player_has_found_one()
    {
        Play(1);
        Frame.Run(3);
        Assert.True(IsShown);
        string word = Board.WordList.Keys.First();
        Press(word[0]);
        Assert.False(IsShown);
        Release();
        Frame.Run(2);
        Assert.True(IsShown);
        Swipe(word);
        Frame.Run(4);
        Assert.False(IsShown);
        // The component itself must be gone, not just hidden.
        Assert.Null(Screen.LetterPanel.GetComponent<FirstWord>());
    }

    [Fact]
    public void Later_levels_need_no_finger()
    {
        Play(2);
        Frame.Run(3);
        Assert.False(IsShown);
    }
}
