/*
 * Feeds reward texts to the RewardText reader named by the row's form and compares the result as
 * one line. Describe or a short format turns each entry into a word, so a row shows at a glance
 * which entries were read, dropped or changed. Malformed and null texts lead to fewer entries, not
 * to exceptions.
 */
namespace Tests;

/// <summary>Every form in which rewards are written.</summary>
public sealed class RewardTextTests
{
    /// <summary>
    /// Items keep a count of zero and read x;y as 0x0, but drop 7 and 1;2;3, which lack exactly two
    /// parts. Goods and specials drop a plain item whose count is zero.
    /// </summary>
    [Theory]
    [InlineData("items", "1001;50|2002;0|7|x;y|1;2;3", "1001x50 2002x0 0x0")]
    [InlineData("items", null, "")]
    [InlineData("goods", "1001|500;2001|0;1001|2;", "1001x500 1001x2")]
    [InlineData("goods", "null", "")]
    [InlineData("specials", "2|1031|4;1|1001|0;3|0|-1;6|9|2;1|1004|5", "Cosplay:1031=4 Ads:0=0 NPC:9=2 1004x5")]
    [InlineData("prizes", "2;1031;4|7;1001;20|1;2002", "Cosplay:1031=4 1001x20")]
    [InlineData("mail", "1;1004;100|4;0;-1|", "Item 1004 100 ADS 0 -1")]
    [InlineData("numbers", "1|1001|20|15;2|7|1|30", "1,1001,20,15 2,7,1,30")]
    public void Are_read(string form, string text, string expected) => Assert.Equal(expected, string.Join(' ', form switch
    {
        "items" => RewardText.Items(text, '|', ';').Select(Describe),
        "goods" => RewardText.Goods(text).Select(Describe),
        "specials" => RewardText.Specials(text).Select(Describe),
        "prizes" => RewardText.Prizes(text, '|', ';').Select(Describe),
        "mail" => RewardText.Mail(text).Select(reward => $"{reward.reward_Type} {reward.reward_id} {reward.reward_num}"),
        _ => RewardText.Numbers(text, ';', '|').Select(entry => string.Join(',', entry)),
    }));

    static string Describe(ItemVO reward)
        => reward is ItemRewardVO { itemType: not ItemRewardType.None } extra ? $"{extra.itemType}:{extra.id}={extra.itemValue}" : $"{reward.id}x{reward.num}";
}
