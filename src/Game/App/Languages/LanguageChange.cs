using QTK;

/// <summary>Another language has other levels: the player keeps his level number, which may lie elsewhere there.</summary>
public static class LanguageChange
{
    extension(LanguageModel)
    {
        /// <summary>The level that players know by this number, or null.</summary>
        public static GameCsvData LoadTargetLevel(int level_id)
        {
            int file = CsvDataCached.FileNumber(level_id);
            var rows = RowsOf(file);
            // Levels with several boards take several places: those of high numbers lie in later files.
            while (rows.Values.LastOrDefault() is { } last && last.level_id < level_id
                && CsvDataCached.FileNumber(last.stage + level_id - last.level_id) is var later && later > file)
                rows = RowsOf(file = later);
            return rows.Values.FirstOrDefault(row => row.level_id == level_id && row.stage != 0);

            static Dictionary<int, GameCsvData> RowsOf(int number)
            {
                CsvDataCached.LoadGamePlayData(number);
                string name = $"{Player.gameDataModel.stageFileName}_{number}_{GameConst.GAME_LANGUAGE}";
                Log.I("qwm--LoadTargetLevel:fileName:" + name);
                return CsvDataCached.GetCsvFileDatas<GameCsvData>(name);
            }
        }

        /// <summary>Changes all texts at once. A language that is not offered, or has no levels, changes nothing.</summary>
        public static void ChangeLanguage(string toLan)
        {
            if (!LanguageModel.IsLanguage(toLan) || !LanguageModel.LanguagesOf(PackConfigVO.Load().Language).Contains(toLan))
                return;
            var language = Enum.Parse<LANGUAGE_ENUM>(toLan);
            if (GameDataModel.GetMaxStage(language) <= 0)
                return;
            bool isOther = language != GameConst.GAME_LANGUAGE;
            GameConst.GAME_LANGUAGE = language;
            Store.Set(LanguageModel.LanguageKey_Local, toLan);
            StaticDataManager.instance.ReloadLanguage();
            FindPlace(isOther);
            EventManager.Instance.DispatchEvent(EventManager.EVENT_SET_LOCALIZATION, null);
            AnalyticInit.OnUserSet("g_user_language", GameConst.GetLanguage(true).ToString());
            Player.challengeLevelModel.ReloadChallenge();
            ServerManager.Instance.SaveServerItem(ServerKey.LanguageKey_Server, toLan);
        }

        /// <summary>Tells the game's server of the language here, or takes over the one it knows.</summary>
        public static void SyncLanguage(bool useLocalLanguage)
        {
            string package = PackConfigVO.Load().Language;
            if (package != "en")
                return;
            if (!useLocalLanguage)
            {
                ChangeLanguage(ServerManager.Instance.GetServerItem(ServerKey.LanguageKey_Server) ?? package);
                return;
            }
            string language = GameConst.GetLanguage(true).ToString();
            AnalyticInit.OnUserSet("g_user_language", language);
            ServerManager.Instance.SaveServerItem(ServerKey.LanguageKey_Server, language);
        }
    }

    /// <param name="isOther">In the same language the level goes on as it stands.</param>
    static void FindPlace(bool isOther)
    {
        var progress = Player.gameDataModel;
        var record = progress.gameDataVO;
        int last = GameDataModel.GetMaxLevelID(GameConst.GAME_LANGUAGE);
        if (last >= record.level_id)
        {
            if (LoadTargetLevel(record.level_id) is not { } level)
                Log.E($"无该关卡数据: [language:{GameConst.GAME_LANGUAGE}  level_id:{record.level_id}] (no such level)");
            else if (isOther || level.stage != record.stage)
                progress.GotoStageLogic(level.stage, level.level_id);
            return;
        }
        // All levels of this language are won: the player waits behind the last one.
        if (LoadTargetLevel(last) is { } end && end.stage + 1 != record.stage)
            progress.GotoStageLogic(end.stage + 1, record.level_id);
        EventManager.Instance.DispatchEvent(UserEventType.STAGE_UPDATE, null);
    }
}
