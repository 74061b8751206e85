/*
 * Shows and changes the tags that sort the player, together with the purchase record they are read
 * beside. The properties fetch the models from Player at every access, so a data object that has
 * been swapped is picked up at once. Changes go straight into the data object and are kept by the
 * SaveUserPBData call that follows them.
 */
using System.Globalization;

/// <summary>What kind of player the game takes this one for.</summary>
[OptionCategory(Heading, "Player's tags")]
public sealed class UserTagOptions : DeveloperOptions
{
    const string Heading = "<color=#00ff00>用户标签</color>";

    static UserTagModel Model => Player.userTagModel;
    static UserTagVO Tags => Model.userTagVO;
    static AnalyticsVO Paid => Player.analyticsModel.analyticsVO;

    /// <summary>
    /// Builds the text anew at every read. The invariant culture keeps the amounts written alike
    /// whatever the device's language.
    /// </summary>
    [Option(Heading, "Tags, and what they come from")]
    public string UserTagTestData => string.Create(CultureInfo.InvariantCulture, $"来源:{Tags.sourceTag}  转换:{Tags.switchTag}\n"
        + $"通关能力:{Tags.passStageTag}  装扮意愿:{Tags.cosplayTag}\n"
        + $"单价:{Tags.univalenceTag}\n"
        + $"视频数:{Tags.videoNum}  阶段视频数:{Tags.sectionVideoNum}  花费:{Tags.userAmount}\n"
        + $"快速通关:{Tags.passStageTag_fastPassNum}  通关关数:{Tags.passStageTag_passNum}\n"
        + $"购买装扮数:{Tags.cosplayTag_buyNum}  解锁插槽数:{UserTagModel.TaggedSlots().Count()}\n"
        + $"购买信息:[{Paid.IAP_amount}/{Paid.IAP_count}/{StaticDataManager.instance.getConfigConstant("UnivalenceUserTag", null)}]");

    [Option("改来源", "Source; only the first three count")]
    public UserTag ChangeSourceUserTag
    {
        // The tag is stored as text, so text that names no UserTag, such as an empty one, reads as
        // None.
        get => Enum.TryParse(Tags.sourceTag, out UserTag tag) ? tag : UserTag.None;
        set
        {
            // Another choice leaves the stored tag and the save untouched, so the getter goes on
            // giving the old source.
            if (value is not (UserTag.natural or UserTag.valueless or UserTag.potential))
                return;
            Tags.sourceTag = value.ToString();
            Model.SaveUserPBData();
        }
    }

    [Option("看视频", "Count a video")] public void AddUserTagVideoNum() => Model.AddTag(UserTagTouchType.VIDEO);

    [Option("清数据", "Forget the tags")]
    public void AddUserClearData()
    {
        // Source and switch tags go back to natural and not to empty text, unlike the two tags
        // below.
        Tags.sourceTag = Tags.switchTag = nameof(UserTag.natural);
        Tags.passStageTag = Tags.cosplayTag = "";
        Tags.userAmount = Tags.passStageTag_passNum = Tags.passStageTag_fastPassNum = Tags.cosplayTag_buyNum = Tags.videoNum = Tags.sectionVideoNum = 0;
        Model.SaveUserPBData();
        // The shop list belongs to another model, and SaveUserPBData above runs before it is
        // emptied.
        Player.shopDataModel.allUserTagShopVOList.Clear();
    }

    [OptionCategory("<color=#ff0000>标准事件</color>", "Milestones"), Option("清数据", "Forget what was reported")]
    public void AnalyticModelClearData()
    {
        // Swaps in a fresh record before saving, so the save writes the empty one.
        Player.analyticsModel.analyticsVO = new();
        Player.analyticsModel.SaveUserPBData();
    }
}
