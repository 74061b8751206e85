/*
 * Solves the boards of a fan in turn: each click finishes one, turns the fan by one angle and
 * shows the next a second later, and after the fifth Begin starts over.
 */
using QTK;

/// <summary>A fan of boards, solved one after another.</summary>
public sealed class GalleryFan : Component
{
    const int Boards = 5;

    public FanMap FanMap;

    int board;

    protected override void OnStart() => Begin();

    public void OnClickSolve()
    {
        FanMap.FinishOneFanTile();
        if (++board == Boards)
        {
            this.After(1, Begin);
            return;
        }
        FanMap.Turn(-FanMap.m_fanAngle, 1);
        // Copied because board may have changed when the delayed call runs.
        int next = board;
        this.After(1, () => FanMap.ShowOneFanTile(next));
    }

    void Begin()
    {
        board = 0;
        FanMap.ResetFans(Boards);
        FanMap.BgImage.Transform.LocalEulerAngles = new(0, 0, -FanMap.m_fanAngle);
        FanMap.SetTargetFan(0);
    }
}
