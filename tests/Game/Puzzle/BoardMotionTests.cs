/*
 * Checks the state machine and the movers on bare objects, without a level. Callbacks and states
 * write into one list, so a test can compare both what happened and in which order. Time passes
 * only through Frame.Run, which lets positions be checked halfway through a movement.
 */
namespace Tests;

/// <summary>What moves letters and boards, and what leads a level from state to state.</summary>
public sealed class BoardMotionTests : World
{
    readonly List<string> heard = [];

    sealed class Talker : State
    {
        readonly List<string> heard;

        public Talker(StateMachine machine, StateType type, List<string> heard) : base(machine) => (m_Type, this.heard) = (type, heard);

        public override void OnEnter() => heard.Add($"enter {m_Type}");
        public override void OnUpdate() => heard.Add($"update {m_Type}");
        public override void OnLeave() => heard.Add($"leave {m_Type}");
        public override void OnDestroy() => heard.Add($"destroy {m_Type}");
    }

    [Fact]
    public void A_machine_is_in_one_state_and_knows_no_others()
    {
        var machine = new StateMachine(this);
        Assert.Equal((StateType.None, this), (machine.GetCurStateType(), machine.GetHolder<BoardMotionTests>()));
        machine.OnUpdate();
        Assert.True(machine.AddState(new Talker(machine, StateType.WelcomeVideo, heard)));
        // A second state of the same type is refused. Its list is null, so it would throw on
        // entering if it had replaced the first.
        Assert.False(machine.AddState(new Talker(machine, StateType.WelcomeVideo, null)));
        machine.AddState(new Talker(machine, StateType.DrawingWords, heard));

        Assert.True(machine.ChangeState(StateType.WelcomeVideo));
        // Changing to the current state succeeds without leaving or entering, so the log has a
        // single entry for it.
        Assert.True(machine.ChangeState(StateType.WelcomeVideo));
        Assert.True(machine.ChangeState(StateType.DrawingWords));
        // An unknown type is refused and the current state stays, as the update of DrawingWords
        // shows.
        Assert.False(machine.ChangeState(StateType.TransitVideo));
        machine.OnUpdate();
        // Destroys both states in the order they were added, without a leave for the current one.
        machine.OnDestroy();
        Assert.False(machine.ChangeState(StateType.WelcomeVideo));
        Assert.Equal(
            ["enter WelcomeVideo", "leave WelcomeVideo", "enter DrawingWords", "update DrawingWords", "destroy WelcomeVideo", "destroy DrawingWords"],
            heard);
    }

    [Fact]
    public void A_mover_waits_goes_and_calls_back_once()
    {
        var thing = new GameObject("Thing");
        var mover = thing.AddComponent<MovingItem>();
        mover.Move2Target(new Vector3(3, 0, 0), false, _ => heard.Add("there"), 0.3f, 0.2f, true);
        // The thing is moved after the call but before the delay of 0.2 seconds is over, so the
        // start is read when the movement begins. From 1 to 3 in 0.3 seconds, it is near 2 after
        // another 0.16.
        thing.Transform.Position = new(1, 0, 0);
        Frame.Run(0.2);
        Assert.Equal(1, thing.Transform.Position.X, 0.01f);
        Frame.Run(0.16);
        Assert.InRange(thing.Transform.Position.X, 1.8f, 2.2f);
        Frame.Run(0.2);
        Assert.Equal((3f, 1), (thing.Transform.Position.X, heard.Count));

        var goal = new GameObject("Goal");
        mover.Move2Target(goal, false, _ => heard.Add("caught"), 0.3f);
        Frame.Run(0.15);
        // A target given as an object is followed: the goal jumps halfway through and the mover
        // still ends on it.
        goal.Transform.Position = new(0, 5, 0);
        Frame.Run(0.25);
        Assert.Equal(new(0, 5, 0), thing.Transform.Position);
        Assert.Equal(["there", "caught"], heard);
    }

    [Fact]
    public void Turns_have_opposite_ideas_of_a_clock()
    {
        var centre = new GameObject("Centre");
        var letter = new GameObject("Letter");
        letter.Transform.Position = new(0, 1, 0);
        letter.AddComponent<RotatingItem>().RotateAroundTarget(centre, 90, true, _ => heard.Add("letter"));
        var board = new GameObject("Board");
        board.Transform.Position = new(0, 1, 0);
        board.AddComponent<RotateAroundItem>().BeginRotate(Vector3.Zero, 90, 0.5f, true, _ => heard.Add("board"));
        Frame.Run(1);
        Assert.Equal(["board", "letter"], heard);
        // With the same flag and angle the letter goes from the top to the right and the board to
        // the left.
        Assert.Equal((1, -1), (MathF.Round(letter.Transform.Position.X), MathF.Round(board.Transform.Position.X)));
        Assert.Equal(90, board.Transform.LocalEulerAngles.Z, 0.01f);

        // A duration of zero acts at once, with no frame in between, and accepts a null callback.
        board.GetComponent<RotateAroundItem>().BeginRotate(Vector3.Zero, 90, 0, false, null);
        Assert.Equal(0, board.Transform.Position.X, 0.001f);
    }
}
