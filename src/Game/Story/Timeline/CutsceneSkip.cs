/*
 * Works out from a story's items, without playing them, how the camera and the characters stand at
 * a given time. RestoreCamera evaluates the curves of clips that have begun; RestoreCharacters
 * turns rotations, placings and walks into records and applies one to each character. Both search
 * from the latest start backwards, so the first match wins. The sorted lists are kept until Clear,
 * so items that the model gains in between are not seen.
 */
using QTK;

/// <summary>Puts the camera and the cast where they would be had a story been watched up to some time.</summary>
public sealed class CutsceneSkip
{
    /// <summary>Both are read at a story's first skip, the latest first.</summary>
    List<CinemaClipCurve> skip_CameraDataList;
    List<StorySkipData> skipDataList;

    static QZStoryModel Model => Player.qzStoryModel;

    public void Clear() => (skip_CameraDataList, skipDataList) = (null, null);

    public void RestoreCamera(StoryCamera camera, float time)
    {
        if (!camera.Exists())
            return;
        skip_CameraDataList ??= [.. All<CinemaClipCurve>().OrderByDescending(clip => clip.fireTime)];
        // Only the last curve of a clip counts, and Find returns the latest of its type. With a
        // position clip at 2, a zoom at 5 and a position at 9, time 7 takes the position of 2 and
        // the zoom of 5.
        var begun = skip_CameraDataList.Where(clip => clip.curveData.Count > 0 && clip.fireTime < time).Select(clip => clip.curveData[^1]).ToList();
        if (begun.Find(curve => curve.Type == CurveData.Position) is { } position)
            camera.MoveCamera(new(position.Curve1.Evaluate(time), position.Curve2.Evaluate(time)));
        if (begun.Find(curve => curve.Type == CurveData.Zoom) is { } zoom)
            camera.SetCameraScale_Story(zoom.Curve1.Evaluate(time));
    }

    /// <summary>Everybody is put right once, by the last thing that he would have done.</summary>
    public void RestoreCharacters(float from, float time)
    {
        skipDataList ??= [.. ReadRecords().OrderByDescending(record => record.FireTime)];
        var done = new HashSet<CharacterBase>();
        foreach (var record in skipDataList)
        {
            // A record that does not apply leaves the character open, so that an earlier one can
            // still put him right.
            if (QZStoryManager.Instance.GetCharacter(record.ChaId, record.ChaName) is not Character character || done.Contains(character)
                || !Restore(character, record, from, time))
                continue;
            done.Add(character);
            Log.I($"[Story] skip puts {character.Name} at {character.GetPosition()}, facing {character.GetAngle()}, as at {record.FireTime} s");
        }
    }

    static bool Restore(Character character, StorySkipData record, float from, float time)
    {
        // With from 10 and time 20, a turn that ends at 15 counts, but not one that ends at 8 or
        // 25. A walk that ended at 8 still counts, as walks have no lower bound.
        switch (record.Type)
        {
            case nameof(QZRotateAction) when time >= record.EndTime && record.EndTime >= from:
                character.SetAngle(QZStoryManager._normalizeAngle(record.Angle));
                return true;
            case nameof(QZSetTransformEvent) when time >= record.FireTime && record.FireTime >= from:
                character.SetAngle(record.Angle);
                character.SetPosition(record.Position);
                return true;
            case nameof(QZLegecyMoveAction) when time >= record.EndTime:
                character.SetPosition(record.Position);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// The order of the loops matters: the sort is stable, so at equal FireTime a turn is tried
    /// before a placing, and a placing before a walk.
    /// </summary>
    static IEnumerable<StorySkipData> ReadRecords()
    {
        foreach (var turn in All<QZRotateAction>())
            yield return new(turn) { EndTime = turn.endTime, Angle = turn.endAngle };
        foreach (var placing in All<QZSetTransformEvent>())
            yield return new(placing) { Position = placing.TargetTransform, Angle = placing.TargetAngle };
        // A walk without points has no place to end at, and path[^1] would throw.
        foreach (var walk in All<QZLegecyMoveAction>().Where(walk => walk.path.Count > 0))
            yield return new(walk) { EndTime = walk.endTime, Position = walk.path[^1], Path = walk.path };
    }

    static List<T> All<T>() => Model.GetAllStoryCmdDataByTpye<T>(typeof(T));
}
