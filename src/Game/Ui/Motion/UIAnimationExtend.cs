/// <summary>Steps of growing and shrinking, and icons that fly in a bow.</summary>
public static class UIAnimationExtend
{
    /// <summary>One step after another. A missing one ends it.</summary>
    public static void DoScaleAnim(this Transform target, List<AnimInformation> anims) => Next(target, new(anims));

    /// <summary>Flies through points of the world.</summary>
    /// <param name="complete">Gets the index: one method can serve many flying things.</param>
    /// <param name="destorySelf">It goes when it has arrived.</param>
    public static void DoLocalMovePathAnim(this Transform target, Vector3[] path, float duration, float delay, Action<int> complete,
        int index, Ease ease = Ease.Unset, bool destorySelf = false)
        => target.MoveAlong(path, duration).SetEase(ease).SetDelay(delay).OnComplete(() =>
        {
            complete?.Invoke(index);
            if (destorySelf)
                EngineObject.Destroy(target.GameObject);
        });

    /// <summary>A point of a bow that is pulled towards its middle point.</summary>
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2)
        => (1 - t) * (1 - t) * p0 + 2 * (1 - t) * t * p1 + t * t * p2;

    /// <summary>Points along a bow, without its start.</summary>
    /// <param name="ignoreZ">All lie as far back as the end.</param>
    public static Vector3[] GetBeizerList(Vector3 startPoint, Vector3 controlPoint, Vector3 endPoint, int segmentNum, bool ignoreZ = false)
    {
        var path = new Vector3[segmentNum];
        for (int i = 1; i <= segmentNum; i++)
        {
            path[i - 1] = CalculateCubicBezierPoint(i / (float)segmentNum, startPoint, controlPoint, endPoint);
            if (ignoreZ)
                path[i - 1].Z = endPoint.Z;
        }
        return path;
    }

    static void Next(Transform target, Queue<AnimInformation> steps)
    {
        if (!steps.TryDequeue(out var step) || step is null)
            return;
        target.ScaleTo(step.endValue, step.durationTime).SetEase(step.ease).OnComplete(() =>
        {
            step.callBack?.Invoke();
            Next(target, steps);
        });
    }
}
