/*
 * Builds a content folder with a small German level table and checks where a player stands after
 * changing the language. The folder's index points back at the existing files and adds the new
 * ones, and the restart makes the game run on it. A level keeps its level_id across languages,
 * while its stage is looked up in the table of the new one.
 */
using QTK;

namespace Tests;

/// <summary>A package with a second language, which has fewer levels, in other places.</summary>
public sealed class OtherLanguageTests : PlayerWorld
{
    public OtherLanguageTests()
    {
        string folder = Directory.CreateDirectory(DataFolder.File("content")).FullName;
        // A sprite's path is the name of its sheet.
        var index = Assets.Entries.Where(entry => entry.Name != "PackageConfig")
            .Select(entry => entry.Kind == "sprite" ? entry : entry with { Path = Assets.PathOf(entry) }).ToList();
        Write("PackageConfig", """{"en": {"language": ["en", "de", "fr"]}}""");
        Write("stage_1_de", "levels\nstage,level_id,star,word,width,height,wordPool,extraPool\ntypes\n0,1,5\n1,1\n4,2\n5,3\n");
        Write("gameplay_1_de", "rules\ngameplay_Id\nint\n");
        // Written last, because each Write adds its entry to the list.
        File.WriteAllLines(Path.Combine(folder, Assets.Index), index.Select(entry => entry.ToString()));
        Assets.Open(folder);
        Restart();

        void Write(string name, string text)
        {
            File.WriteAllText(Path.Combine(folder, name), text);
            index.Add(new(name, "text", name));
        }
    }

    [Fact]
    public void The_player_keeps_his_level_number()
    {
        int told = 0;
        EventManager.Instance.AddEventListener(EventManager.EVENT_SET_LOCALIZATION, (_, _) => told++);
        Progress.GotoStageLogic(2, 2);
        // French is named in the config but gets no level table here, and Italian isn't named;
        // neither is taken, and no event is sent.
        LanguageModel.ChangeLanguage("fr");
        LanguageModel.ChangeLanguage("it");
        Assert.Equal((LANGUAGE_ENUM.en, 0), (GameConst.GAME_LANGUAGE, told));
        // Level_id 2 is at stage 4 in the German table.
        LanguageModel.ChangeLanguage("de");
        Assert.Equal((4, 2, 1), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id, told));
        Restart();
        Assert.Equal((LANGUAGE_ENUM.de, 4, 2), (GameConst.GAME_LANGUAGE, Progress.gameDataVO.stage, Progress.gameDataVO.level_id));

        // Behind the last German level the player waits; in English he goes on.
        LanguageModel.ChangeLanguage("en");
        Progress.GotoStageLogic(9, 9);
        LanguageModel.ChangeLanguage("de");
        // The German table ends at stage 5, so the player waits at 6; the kept level_id 9 brings
        // him back to his place in English.
        Assert.Equal((6, 9, false), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id, Progress.IsExistStage(6)));
        LanguageModel.ChangeLanguage("en");
        Assert.Equal((9, 9), (Progress.gameDataVO.stage, Progress.gameDataVO.level_id));
    }
}
