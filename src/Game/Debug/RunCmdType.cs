/// <summary>What a screen asks the automatic run to do for the player.</summary>
public enum RunCmdType
{
    OPEN_TASK_VIEW, RUN_TASK, SET_NAME, CLICK_DIALOG, SELECT_COSPLAY, CLICK_COMPLETE, CLICK_RECEIVE_AWARD, CLOSE_AWAED_VIEW, COIN_FLY_END, CLICK_PHOTO,
    QUICK_TASK, STORY_END, MSG_EVENT,
}
