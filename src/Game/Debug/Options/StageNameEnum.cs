/// <summary>The sets of level files.</summary>
public enum StageNameEnum
{
    stage, stage_easy, stage_hard, stage_challenge_1, stage_challenge_hard_1, stage_challenge_easy_1, stage_challenge_2, stage_challenge_hard_2,
    stage_challenge_easy_2,
}
