/// <summary>What milestones are counted by.</summary>
public enum FirebaseEventType
{
    completeLevel_h_level,
    completeTask_h_task,
    turntableReward_h_reward,
    useProp_h_prop,
    rewardvideo_h_video,
    playtime_h_min,
    prosperity_h_level,
}
