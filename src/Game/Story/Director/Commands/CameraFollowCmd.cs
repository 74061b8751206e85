/// <summary>Moves the camera over to somebody, or keeps it with him.</summary>
public sealed class CameraFollowCmd : DirectorCmd<CameraFollowData>
{
    protected override void Run()
    {
        var (camera, target) = (Director.GetStoryCamera(), Director.GetCharacter(data.chaId));
        if ((CameraFollowType)data.FollowType == CameraFollowType.FOLLOW_TO_OBJECT)
            Run(data.isWait, done => camera.SetFollowTarget(target?.Transform, data.moveTime, done));
        else
            Run(false, _ => camera.SetFollowTarget_always(target, null));
    }
}
