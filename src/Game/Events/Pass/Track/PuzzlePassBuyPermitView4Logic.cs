/*
 * Gives the celebrating purchase dialog its own prefab and Orvia clip.
 */
using QTK;

[PrefabPath("PuzzlePassBuyPermitView4")]
public sealed class PuzzlePassBuyPermitView4Logic : PuzzlePassBuyPermitView2Logic
{
    protected override string Clip => "PuzzlePass_Orvia_jiangli_ani";
}
