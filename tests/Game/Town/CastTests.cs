/*
 * Checks what CharacterViewLogic keeps about many actors at once: saved records, reused dishes,
 * guests and bubbles. Actors, dishes and bubbles are handed out again after use, so several tests
 * take one back and make sure that nothing of its former life clings to it. Guests and dishes have
 * their own create and remove calls, apart from the story's characters.
 */
namespace Tests;

public sealed class CastTests : ActorWorld
{
    static CharacterModel Records => Models.characterModel;

    [Fact]
    public void WhoIsShownAndWhereOutlivesTheGameWhateverTheirShadowDid()
    {
        Assert.Same(Make(), Make());
        Make(Otto);
        // Taking the shadow away and giving it back must not touch the record of whether Orvia is
        // shown.
        Actors.RemoveShadow(Orvia);
        Actors.AddShadow(Orvia);
        Actors.RemoveCharacter(Otto);
        Records.SetChaAngle(Orvia, 90);
        Records.SetChaPosition(Orvia, new(3, 4));
        // There is no character 999, so nothing may be saved for it; the last line looks for its
        // key.
        Records.SetChaShowing(999, true);
        Records.SaveDirty();
        // Written between the two games: an entry that has only one field, whose missing waitId
        // must come out as -1.
        Restart(() => Store.Set("character_key_1", """{"aiId":"Dog000"}"""));

        // The third number of the saved place is the angle, not a depth.
        Assert.Equal((true, new Vector3(3, 4, 90)), (Records.GetChaVOById(Orvia).isShowing, Records.GetChaVOById(Orvia).chaPos));
        Assert.Equal(["person_orvia"], Records.GetPreloadResList());
        Assert.Equal(("Dog000", -1), (Records.GetChaVOById(Dog).aiId, Records.GetChaVOById(Dog).waitId));
        Assert.Equal("", Store.Get("character_key_999"));
    }

    [Fact]
    public void DishesAreUsedAgainAndNoneIsLeftOnATable()
    {
        for (int i = 0; i < 50; i++)
        {
            Actors.CreateItemCharacter<CharacterItem>(Plate, Vector3.One, 0, i);
            Actors.RemoveNpcItemCharacter(i);
        }
        // The argument true counts switched-off objects too, so fifty dishes in turn have needed
        // only one.
        Assert.Single(Actors.GameObject.GetComponentsInChildren<CharacterItem>(true));

        Actors.CreateItemCharacter<CharacterItem>(Plate, Vector3.One, 0, 7);
        // The same guest number twice: the first dish must not be forgotten on the table when the
        // second takes its place.
        Actors.CreateItemCharacter<CharacterItem>(Plate, Vector3.One, 0, 7);
        Actors.RemoveAllNpcItemCharacter();
        Assert.Empty(Actors.GameObject.GetComponentsInChildren<CharacterItem>());
    }

    [Fact]
    public void GuestsHideForAStoryAndAreDrawnOnlyInSight()
    {
        var near = Actors.CreateNpcCharacter<Character>(Otto, Eye.Transform.Position, 0);
        var far = Actors.CreateNpcCharacter<Character>(Luke, Eye.Transform.Position + new Vector3(40, 0, 0), 0);
        // Twice, because hiding must also work on guests who have been shown again.
        for (int story = 0; story < 2; story++)
        {
            near.SayAIBubble("Hm.", false, 0, false);
            Actors.HideAllNpcCharacter();
            Assert.Equal((false, false, null), (near.GameObject.ActiveSelf, NpcManager.Instance.m_IsShowNpc, near.GetSayAIBubble()));
            Actors.ShowAllNpcCharacter();
            Assert.Equal((true, true), (far.GameObject.ActiveSelf, NpcManager.Instance.m_IsShowNpc));
            // Both guests are active, but the one 40 units away isn't drawn.
            Assert.Equal((true, false), (near.GetModelRenderer()[0].Enabled, far.GetModelRenderer()[0].Enabled));
        }
        far.IsNPC = true;
        far.SetPosition(Eye.Transform.Position);
        Frame.Run(0.1);
        Assert.True(far.GetModelRenderer()[0].Enabled);

        // Removed in mid-walk, the guest must drop this callback, or it would fire for whoever
        // gets the object next.
        far.MoveTo(Vector3.Zero, 0.02f, () => Assert.Fail("A guest who has left arrives nowhere."));
        Actors.RemoveNpcCharacter(Luke);
        // The same object returns, and the line after next checks that walk, angle and IsNPC have
        // been reset.
        Assert.Same(far, Actors.CreateNpcCharacter<Character>(Luke, Vector3.Zero, 180));
        Frame.Run(0.1);
        Assert.Equal((false, ChaAniState.WAIT, 180f), (far.IsNPC, far.GetAniState(), far.GetAngle()));
    }

    [Fact]
    public void ABubbleGrowsFollowsTheHeadAndGoesBack()
    {
        var orvia = Make();
        orvia.SayBubble("Oh!", true, 3, false);
        var bubble = orvia.GetSayBubble().GetComponent<BubbleItemLogic>();
        // Kept from the short remark, to compare with the long one that reuses this bubble.
        float narrow = bubble.bubble_bg.Rect.Width, low = bubble.bubble_bg.Rect.Height;
        // The background is mirrored but the words are not. Zero is allowed because the bubble is
        // still growing.
        Assert.True(bubble.bubble_bg.WorldScale.X <= 0 && bubble.bubble_text.Transform.WorldScale.X >= 0);
        orvia.MoveTo(new Vector3(9, 3, 0), 0.02f);
        Frame.Run(0.4);
        Assert.Equal(Vector3.One, bubble.Transform.LocalScale);
        Assert.Equal(QZStoryManager.Instance.Bubble.PlaceOf(orvia.GetCharacterPos()), bubble.Transform.LocalPosition.AsVector2());
        // The 0.4 seconds that have already passed are added to the rest: 3 seconds as ordered and
        // about 0.35 for going away.
        Assert.Equal(3.35, 0.4 + Until(() => orvia.GetSayBubble() is null), 0.05);

        orvia.SayBubble("It only needs a little love, a new stove, and somebody to hum.", false, 0, false);
        Assert.Same(bubble.GameObject, orvia.GetSayBubble());
        // A long text widens the bubble up to 300; beyond that it grows in height.
        Assert.True(narrow < 150 && bubble.bubble_bg.Rect.Width == 300 && bubble.bubble_bg.Rect.Height > low);
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(3, true)]
    public void ARemarkGivesWayToANewerOneThatLiesOnIt(float apart, bool stays)
    {
        var (orvia, otto) = (Make(), Make(Otto));
        otto.SetPosition(orvia.GetPosition() + new Vector3(0, apart, 0));
        // Halfway between the two heads, with the camera's own depth kept, so that both are in
        // sight.
        Eye.Transform.Position = ((orvia.GetCharacterPos() + otto.GetCharacterPos()) / 2) with { Z = Eye.Transform.Position.Z };
        orvia.SayAIBubble("Is that table free?", true, 6, false);
        Frame.Run(1);
        otto.SayAIBubble("It smells wonderful.", true, 6, false);
        Frame.Run(1);
        // Only 2 of the 6 seconds have passed, so a missing remark was pushed out and has not run
        // its time.
        Assert.Equal((stays, true), (orvia.GetSayAIBubble() is not null, otto.GetSayAIBubble() is not null));
    }

    /// <summary>
    /// An ordinary picture answers the first tap only, a kept one both. In either case it is gone
    /// half a second later, long before its 6 seconds are over.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void APictureSendsTheWordsAwayAndAnswersTaps(bool isKept, int calls)
    {
        int taps = 0;
        var otto = Make(Otto);
        otto.SayBubble("Hm.", false, 0, false);
        otto.SayEmojiBubble("imagine_cake", true, 6, () => taps++, isKept, Vector3.One);
        Assert.Null(otto.GetSayBubble());
        var button = otto.GetEmojiBubble().GetComponent<BubbleEmojiItemLogic>();
        button.OnEmojiClick();
        button.OnEmojiClick();
        Frame.Run(0.5);
        Assert.Equal((calls, null), (taps, otto.GetEmojiBubble()));
    }
}
