/*
 * Runs stories in the whole game instead of the preview, and checks what outlasts them:
 * characters, a built slot, a name, a level begun. Most tests save and restart, so only what got
 * into the store can be found afterwards.
 */
namespace Tests;

public class StoryRestartTests : GameWorld
{
    const int Dog = 1;

    [Fact]
    public void The_heroine_comes_to_an_empty_town_and_is_there_after_a_restart()
    {
        QZStoryManager.Instance.FirstAddCharacter();
        Store.Save();
        Restart();
        var heroine = QZStoryManager.Instance.GetCharacter(QZStoryManager.TownHeroine);
        Assert.NotNull(heroine.GetCharacterAi());
        Assert.InRange(heroine.GetPosition().X, 6, 10);
    }

    [Fact]
    public void Whoever_strolled_still_does_when_that_story_has_been_written_anew()
    {
        Models.characterModel.SetChaShowing(Dog, true);
        Models.characterModel.SetChaAiId(Dog, "story_table_Dog_21");
        // The model writes to the store and the store then to its file, so this has to come first.
        Models.characterModel.SaveDirty();
        Store.Save();
        Restart();
        Assert.NotNull(QZStoryManager.Instance.GetCharacter(Dog).GetCharacterAi());
    }

    [Fact]
    public void A_story_can_lead_into_a_level()
    {
        bool hasEnded = false;
        Frame.Run(1);
        QZStoryManager.Instance.StartStoryById(9002, () => hasEnded = true);
        // Answer stands in for the plain tick and taps the story through to the level.
        WaitFor(() => hasEnded && IsPlaying, StoryWorld.Answer);
        Assert.False(QTK.ViewManager.Instance.GetTouchMaskVisible());
    }

    [Fact]
    public void After_a_kill_in_a_story_its_slot_stands_and_the_dog_keeps_his_name()
    {
        const int Table = 1003;
        Frame.Run(1);
        QZStoryManager.Instance.StartStoryById(9001, null);
        WaitFor(() => Find<CharacterNameViewLogic>() is not null, StoryWorld.Answer);
        Find<CharacterNameViewLogic>().NameInput.Value = "Rex";
        Find<CharacterNameViewLogic>().OnConfirmClick();
        // The story is still recorded as interrupted when the game is cut off. The restart has to
        // build what was missing and then delete the record, without playing the story again.
        Assert.Contains("9001", Store.Get(QZStoryModel.InterruptStoryIdKey));
        Store.Save();
        Restart();
        Assert.Contains("table_1", TownSlotManager.Instance.GetLook(Table).Name);
        Assert.DoesNotContain("9001", Store.Get(QZStoryModel.InterruptStoryIdKey));
        Assert.Equal("Rex", Models.userDataModel.PetName);
        Assert.False(QZStoryManager.Instance.isStorying);
    }
}
