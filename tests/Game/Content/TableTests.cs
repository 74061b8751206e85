/*
 * Checks the values the game takes from its tables and package settings: language and kind of
 * package, item prices, constants, bonus word rewards and stage data. The tests change shared
 * state in StaticDataManager.instance and GameConst, then read it back through the getters.
 * Changed rows or stage settings are followed by the matching Init call, while a remote or user
 * constant counts at once.
 */
using QTK;

namespace Tests;

public sealed class TableTests : World
{
    static StaticDataManager tables => StaticDataManager.instance;

    public TableTests() => Content.Texts();

    [Fact]
    public void The_package_says_what_it_is()
    {
        Assert.Equal((GameConstMode.RELEASE, GameConstType.MAIN, ResConstType.FULL, LANGUAGE_ENUM.en),
            (GameConst.GAME_MODE, GameConst.GAME_TYPE, GameConst.RES_TYPE, GameConst.GAME_LANGUAGE));
        // GetLanguage(true) keeps us apart, while GetLanguage(false) folds it into en.
        GameConst.GAME_LANGUAGE = LANGUAGE_ENUM.us;
        Assert.Equal((LANGUAGE_ENUM.us, LANGUAGE_ENUM.en), (GameConst.GetLanguage(true), GameConst.GetLanguage(false)));
        Assert.True(tables.IsLoadFinish(true));
        GameConst.InitCubePos();
        Assert.Equal((new Vector3(270, 0, 0), new Vector3(0, -90, 0)), (GameConst.planPos[1], GameConst.planRot[1]));
    }

    [Fact]
    public void Items_have_prices_even_without_a_row()
    {
        Assert.Equal("ui_common_star", tables.GetIItemVOByItemId(1002).icon);
        Assert.Null(tables.GetIItemVOByItemId(7));
        // With the rows gone, the prices of 80 and 0 cannot come from the table.
        tables.ItemMap.map.Clear();
        Assert.Equal((80, 0), (tables.GetPriceByGameItem(EItemID.Hint), tables.GetPriceByGameItem(EItemID.Coin)));
    }

    [Fact]
    public void Constants_follow_package_player_and_news_from_afar()
    {
        // Of two rows with the same key the first wins, and a row with versionType 2 is passed
        // over for the one with 1. The ending _ut_ with a tag marks a variant for some players.
        tables.configConstant.list =
        [
            new() { key = "a", android = "first" }, new() { key = "a", android = "second" }, new() { key = "b", android = "other package", versionType = 2 },
            new() { key = "b", android = "main", versionType = 1 }, new() { key = "a_ut_whale", android = "whales" },
                new() { key = "a_ut_whalehigh", android = "big whales" },
            new() { key = "b_ut_natural", android = "never" },
        ];
        tables.userConfigModel.InitModel();
        tables.InitConfigConstant();
        // Sets the tag anew on each call, so one reading does not influence the next; a null tag
        // means that there is no source of tags.
        string Read(string key, string tag, string univalence = "")
        {
            StaticDataManager.TagOfPlayer = tag is null ? null : () => (tag, univalence);
            return tables.getConfigConstant(key, "none");
        }
        // whalelow has no row of its own and falls back to the whale row, while whalehigh has one.
        // A valueless player gets the plain value despite whalehigh, and natural ignores its
        // variant row. checkShopVersion has no row either, yet gives an empty string without a
        // fault.
        Assert.Equal(["first", "whales", "big whales", "first", "main", ""],
            [Read("a", null), Read("a", "whale", "whalelow"), Read("a", "whale", "whalehigh"), Read("a", "valueless", "whalehigh"), Read("b", "natural"),
                Read("checkShopVersion", null)]);

        Assert.Equal("none", Read("c", null));
        Assert.StartsWith("常量配置表缺失字段[ c ]", Assert.Single(Faults));
        Faults.Clear();

        // A remote value outranks the rows without a new Init call, and it still does after the
        // tables are loaded again.
        StaticDataManager.RemoteConfig = () => new() { ["a"] = "news" };
        Assert.Equal("news", Read("a", null));
        tables.LoadAllStaticData();
        Assert.Equal("news", Read("a", null));
    }

    [Fact]
    public void Bonus_words_pay_by_steps_and_the_last_one_lasts()
    {
        tables.userConfigModel.userConstantConfig["ExtraWordReward"] = "2,5,1001;25|3,8,2002;1";
        // The first step, led by 2, serves counts 0 and 1; the second serves from 2 on, and 99
        // still gets it.
        Assert.Equal(["2,5,1001;25", "2,5,1001;25", "3,8,2002;1", "3,8,2002;1", "3,8,2002;1"], new[] { 0, 1, 2, 4, 99 }.Select(tables.GetExtraWordConfig));
        Assert.Equal((2002, 1), tables.GetExtraWordReward(2) is [var reward] ? (reward.id, reward.num) : default);
        // Without the third part there is nothing to pay, so the list is empty.
        tables.userConfigModel.userConstantConfig["ExtraWordReward"] = "2,5";
        Assert.Empty(tables.GetExtraWordReward(0));

        // The x in 3;x is no number and is read as 0, which keeps its place in the list.
        tables.userConfigModel.userConstantConfig["DynamicDiffultLevel"] = "20;500|stage|3;x|stage_easy;stage|gameplay_easy;gameplay";
        tables.InitDynamicStageData();
        var data = GameConst.DynaticStageData;
        Assert.Equal((20, 500, "stage"), (data.Open_Level, data.Close_Level, data.Default_Stage));
        Assert.Equal([3, 0], data.StageJumpRangeList);
        Assert.Equal(["gameplay_easy", "gameplay"], data.GamePlayNameList);
    }
}
