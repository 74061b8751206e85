using System.Globalization;
using QTK;

/// <summary>The main line as the game's server keeps it.</summary>
public sealed partial class GameDataModel
{
    const string stageServerKey = "stage";
    const string levelServerKey = "levelid";
    const string maxLevelServerKey = "max_level_id";

    /// <summary>The server's level replaces this one.</summary>
    public void SyncGameStageServerData(object data)
    {
        int stage = Convert.ToString(data, CultureInfo.InvariantCulture).ToInt();
        if (stage < 1 || gameDataVO is null || stage == gameDataVO.stage)
            return;
        int level;
        if (ServerManager.Instance.GetServerItem(levelServerKey) is { } known)
            Log.I("SyncGameStageServerData level id:" + (level = known.ToInt()));
        else
            Log.I("SyncGameStageServerData local level id:" + (level = GetStageId(GameCSVType.MainLine, stage)));
        GotoStageLogic(stage, level);
    }

    /// <summary>This level replaces the server's.</summary>
    public void DataConflictChange(object data)
    {
        if (gameDataVO is not null)
            SaveGameStageToServer(gameDataVO.stage, GetStageId(GameCSVType.MainLine));
    }

    public object GetGameStageDataToServer() => gameDataVO?.stage ?? 1;

    public void SaveGameStageToServer(int stage, int level_id)
    {
        ServerManager.Instance.UpdateDataToServer(stageServerKey, stage);
        ServerManager.Instance.SaveServerItem(levelServerKey, level_id.ToString(CultureInfo.InvariantCulture));
        SetMaxLevelId(level_id);
    }

    /// <summary>The highest level that the player has ever reached.</summary>
    public void SetMaxLevelId(int level_id)
    {
        if (ServerManager.Instance.GetServerItem(maxLevelServerKey).ToInt() >= level_id)
            return;
        ServerManager.Instance.SaveServerItem(maxLevelServerKey, level_id.ToString(CultureInfo.InvariantCulture));
        AnalyticInit.OnUserSet("g_user_history_max_level", level_id);
    }

    /// <summary>The main line's level as the server has it.</summary>
    public int GetLevelId()
    {
        if (ServerManager.Instance.GetServerItem(levelServerKey) is not { } known)
        {
            known = GetStageId(GameCSVType.MainLine).ToString(CultureInfo.InvariantCulture);
            ServerManager.Instance.SaveServerItem(levelServerKey, known);
        }
        SetMaxLevelId(known.ToInt());
        return known.ToInt();
    }
}
