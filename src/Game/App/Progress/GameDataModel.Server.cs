/*
 * Keeps the main line's stage and level id in step with the server. SyncGameStageServerData takes
 * the server's level over, DataConflictChange sends the local one, and both end in
 * SaveGameStageToServer, the first by way of GotoStageLogic. The highest level is a separate item
 * that SetMaxLevelId only ever raises.
 */
using System.Globalization;
using QTK;

/// <summary>The main line as the game's server keeps it.</summary>
public sealed partial class GameDataModel
{
    /// <summary>The server's level replaces this one.</summary>
    public void SyncGameStageServerData(object data)
    {
        int stage = Convert.ToString(data, CultureInfo.InvariantCulture).ToInt();
        // An equal stage must stop here, because GotoStageLogic would begin the level anew and
        // clear its letters.
        if (stage < 1 || gameDataVO is null || stage == gameDataVO.stage)
            return;
        int level;
        // The server's own level id goes first; only without one is it looked up from the stage.
        // Both branches assign level inside the log call's argument, so these calls can't simply
        // be removed.
        if (ServerManager.Instance.GetServerItem(ServerKey.LevelId) is { } known)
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
        ServerManager.Instance.UpdateDataToServer(ServerKey.GameStageData, stage);
        ServerManager.Instance.SaveServerItem(ServerKey.LevelId, level_id.ToString(CultureInfo.InvariantCulture));
        SetMaxLevelId(level_id);
    }

    /// <summary>The highest level that the player has ever reached.</summary>
    public void SetMaxLevelId(int level_id)
    {
        // With 120 stored, 80 changes nothing, while 121 is saved and reported.
        if (ServerManager.Instance.GetServerItem(ServerKey.MaxLevelId).ToInt() >= level_id)
            return;
        ServerManager.Instance.SaveServerItem(ServerKey.MaxLevelId, level_id.ToString(CultureInfo.InvariantCulture));
        AnalyticInit.OnUserSet("g_user_history_max_level", level_id);
    }

    /// <summary>The main line's level as the server has it.</summary>
    public int GetLevelId()
    {
        // This getter also writes: a missing id is filled in from the local record, and the next
        // call finds it.
        if (ServerManager.Instance.GetServerItem(ServerKey.LevelId) is not { } known)
        {
            known = GetStageId(GameCSVType.MainLine).ToString(CultureInfo.InvariantCulture);
            ServerManager.Instance.SaveServerItem(ServerKey.LevelId, known);
        }
        SetMaxLevelId(known.ToInt());
        return known.ToInt();
    }
}
