/*
 * Waits 0.1 seconds, then sends the things that still exist to the grandparent of the Play button
 * in one shared flight. Each is destroyed as it lands, and the first also sets off the greeting
 * there.
 */
using QTK;

/// <summary>What was collected on another screen flies into Play, where it will be used.</summary>
static class PlayButtonFlight
{
    /// <param name="things">Already on the stage, where they start.</param>
    public static void Start(MainUIViewLogic home, List<Transform> things) => Tween.After(0.1, () =>
    {
        // A null list, an empty one, or one whose things are all gone ends it here, so there is a
        // first thing below.
        if (things?.FindAll(thing => thing.Exists()) is not [var first, ..] flying)
            return;
        var target = home.PlayGameBtn.Transform.Parent.Parent;
        bool isSeen = home.GameObject.ActiveInTree;
        CurveMoveList.GetEntity().StartMove(0.8f, 0.1f, new(0, first.Position.Y, 0), target.Position, flying, thing =>
        {
            // One greeting per flight, however many things land.
            if (thing == first && target.Exists())
                Greet(home, target);
            thing.GameObject.DestroySelfGracefully();
        }, null, true);
        if (isSeen)
            home.StartRoutine(RewardMotion.SequenceScalAnim(flying));
    }, true).SetTarget(home);

    static void Greet(MainUIViewLogic home, Transform target)
    {
        AudioManager.Instance.PlayEffect("sound_sign_in_ prop_fly");
        ComponentUtil.SequenceScalAnim(target, RewardMotion.kvpPropBtn);
        var sparks = ComponentUtil.CreateGameObject(home.Load<GameObject>("effect_ui_qiandao_fankui"), target);
        home.After(1, () => sparks.DestroySelfGracefully());
    }
}
