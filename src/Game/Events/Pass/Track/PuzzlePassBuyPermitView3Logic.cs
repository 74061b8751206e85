/*
 * Gives the celebrating purchase dialog its own prefab and sea clip.
 */
using QTK;

[PrefabPath("PuzzlePassBuyPermitView3")]
public sealed class PuzzlePassBuyPermitView3Logic : PuzzlePassBuyPermitView2Logic
{
    protected override string Clip => "PuzzlePass_sea_jiangli_ani";
}
