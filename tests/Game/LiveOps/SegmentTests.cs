/*
 * Checks how players are sorted: by videos watched, by payments, by labels from the server and by
 * test groups. Tags are fed through events and JSON answers and read back through GetUserTag and
 * userTagVO. Groups are drawn at random, kept over restarts and replaced by the server's value
 * when the two are synchronised.
 */
using QTK;

namespace Tests;

/// <summary>Tags and groups.</summary>
public sealed class SegmentTests : GameWorld
{
    public SegmentTests() => Restart();

    static UserTagModel Tags => Models.userTagModel;

    static void Watch(int videos)
    {
        for (int i = 0; i < videos; i++)
            EventManager.Instance.DispatchEvent(EventManager.EVENT_VIDEO_SUCCESS, null);
    }

    [Fact]
    public void Videos_count_from_a_level_on_and_a_tag_brings_its_constants()
    {
        // The key is the constant's name with the tag added. Once the player has that tag, asking
        // for the plain name gives 99.
        StaticDataManager.instance.userConfigModel.userConstantConfig["ADVideoCountMax_ut_encourage"] = "99";
        // These nine come before level 31 and do not count, as the tag is still interstitial
        // afterwards. The five after it bring encourage.
        Watch(9);
        Models.gameDataModel.gameDataVO.stage = 31;
        Tags.AddTag(UserTagTouchType.STAGE);
        Assert.Equal("interstitial", Tags.GetUserTag());
        Watch(5);
        Assert.Equal(("encourage", "99"), (Tags.GetUserTag(), StaticDataManager.instance.getConfigConstant("ADVideoCountMax", "")));
    }

    [Theory]
    [InlineData(4.99, 1, "fish", "fishhigh")]
    [InlineData(5, 1, "dolphin", "dolphinlow")]
    [InlineData(18, 2, "whale", "whalehigh")]
    public void Payers_are_tagged_by_their_total_and_never_lowered(double amount, int paid, string tag, string univalence)
    {
        Tags.AddTagAmount(Json.Write(new { amount, paid }));
        // A smaller amount changes nothing, and the two are not added: 4.99 and 1 would make 5.99,
        // which is past the dolphin's 5, but the first row stays fish.
        Tags.AddTagAmount("""{"amount": 1, "paid": 1}""");
        Models.gameDataModel.gameDataVO.stage = 31;
        // Five videos would make a player without payments encourage, but a payer keeps his tag.
        Watch(5);
        Assert.Equal((tag, univalence), (Tags.GetUserTag(), Tags.userTagVO.univalenceTag));
    }

    [Fact]
    public void A_new_installation_takes_the_tags_that_the_server_knows()
    {
        Tags.LogicCheckUserTag("""{"labels": ["potential", "", "midCompetence", "7"]}""");
        // The tags are already set, so this second answer must not replace them. The empty label
        // and the 7 above are passed over.
        Tags.LogicCheckUserTag("""{"labels": ["valueless", "whale"]}""");
        Assert.Equal(("potential", "midCompetence", "cosplayMiserly"), (Tags.GetUserTag(), Tags.userTagVO.passStageTag, Tags.userTagVO.cosplayTag));
    }

    [Fact]
    public void A_group_is_drawn_once_and_the_servers_copy_wins()
    {
        string drawn = ABTestManager.Groups.MonthCard.Value;
        Assert.Contains(drawn, new[] { "1", "2" });
        // Three restarts with different seeds would probably change a group that was drawn again.
        for (int seed = 2; seed < 5; seed++)
        {
            Rng.Seed(seed);
            Restart();
            Assert.Equal(drawn, ABTestManager.Groups.MonthCard.Value);
        }
        // The draw gives only 1 or 2, so a 3 can have come only from the server's side.
        ABTestManager.Groups.MonthCard.OnServer = "3";
        ABTestManager.Instance.SyncServerABTest();
        Assert.Equal((3, "1"), (ABTestManager.Instance.MonthCardABTestTag, ABTestManager.Groups.Shop.OnServer));
    }
}
