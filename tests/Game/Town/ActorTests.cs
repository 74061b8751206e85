/*
 * Checks single actors in an empty town: how they stand, walk, turn, play clips, fade and carry
 * things. A test makes an actor, gives an order with a callback that counts in ends, lets time
 * pass with Until or Frame.Run, and reads the actor's state. Many run on for some seconds after
 * the end, so that a second callback would show in the count.
 */
namespace Tests;

public sealed class ActorTests : ActorWorld
{
    /// <summary>
    /// The length of the "wave" clip, from which the expected times are worked out.
    /// </summary>
    const double WaveSeconds = 0.7;

    /// <summary>
    /// xUnit makes a new object for each test case, so this starts at 0.
    /// </summary>
    int ends;

    /// <summary>
    /// Counts fixed steps, as a turn is measured in these and not in frames.
    /// </summary>
    sealed class StepCounter : Component
    {
        internal int Steps;

        protected override void OnFixedStep() => Steps++;
    }

    [Fact]
    public void PlacesAndFacingsAreThoseOfTheTiltedGround()
    {
        var orvia = Make();
        // Make asks for a depth of 9, but the ground decides: 3 * √3 = 5.196 for y = 3.
        Assert.Equal(5.196, orvia.GetPosition().Z, 0.001);
        Assert.Equal(ChaAniState.WAIT, orvia.GetAniState());

        var counter = orvia.GameObject.AddComponent<StepCounter>();
        orvia.AngleTo(180, () => ends++);
        Until(() => ends == 1);
        Assert.Equal(23, counter.Steps);
        Assert.Equal(49.1, Make(angle: 45).GetAngle(), 0.05);
    }

    /// <summary>
    /// Only a walk upwards (y &gt; 0) shows the back; a level one shows the front. The sign of x
    /// decides between left and right.
    /// </summary>
    [Theory]
    [InlineData(2, 1, true, false)]
    [InlineData(-2, 1, true, true)]
    [InlineData(2, -1, false, false)]
    [InlineData(-2, 0, false, true)]
    public void AWalkShowsTheSideThatFitsAndEndsStanding(float x, float y, bool showsBack, bool facesLeft)
    {
        var orvia = Make();
        var goal = new Vector3(2 + x, 3 + y, 0);
        orvia.MoveTo([new(2, 3, 0), goal], 0.04f, () => ends++);
        // Given while the first walk is under way, this order must be ignored. If it were obeyed,
        // ends would not be 1 and the actor would not stand at the goal.
        orvia.MoveTo(Vector3.Zero, 0.04f, () => ends += 10);
        Assert.Equal(ChaAniState.WALK, orvia.GetAniState());
        // The clip's speed follows the walking speed, here 77 * 0.04 = 3.08, so that the feet keep
        // pace with the ground.
        Assert.Equal(77 * 0.04f, orvia.GetComponentInChildren<Animation>()["walk"].Speed);
        Frame.Run(3);

        var figure = orvia.GetComponentInChildren<Figure>();
        Assert.Equal((1, TownPlane.At(goal.X, goal.Y), ChaAniState.WAIT), (ends, orvia.GetPosition(), orvia.GetAniState()));
        Assert.Equal((showsBack, facesLeft), (figure.ShowsBack, figure.FacesLeft));
    }

    [Fact]
    public void TheFootOnTheGroundStaysWhereItIs()
    {
        var orvia = Make(angle: 90);
        var rig = orvia.GetComponentInChildren<PersonRig>();
        orvia.MoveTo(new Vector3(9, 3, 0), 0.013f);
        Frame.Run(0.846);
        var places = new List<double>();
        for (int tick = 0; tick < 24; tick++, Frame.Tick())
        {
            // How far the foot is ahead of the hip. The knee's angle adds to the thigh's, since
            // the shin hangs from it.
            double ahead = Skeleton.Thigh * double.SinPi(rig.LeftLeg.X / 180) + Skeleton.Shin * double.SinPi((rig.LeftLeg.X + rig.LeftLeg.Y) / 180);
            // Both parts in hundredths of a town unit. While the foot stands, the body's advance
            // and the leg's swing back must cancel out, to within 3 of these.
            places.Add(orvia.GetPosition().X * 100 + ahead * Skeleton.TownScale);
        }
        Assert.InRange(places.Max() - places.Min(), 0, 3);
    }

    /// <summary>
    /// Broken runs are cut down to whole ones, with at least one: 2.7 gives 2 * 0.7 = 1.4 seconds,
    /// and 0 gives 0.7. The hold is added at the end. With Once the clip runs a single time,
    /// whatever the number says.
    /// </summary>
    [Theory]
    [InlineData(0, 0, WrapMode.Loop, WaveSeconds)]
    [InlineData(2.7f, 0, WrapMode.Loop, 2 * WaveSeconds)]
    [InlineData(2.7f, 1.5f, WrapMode.Loop, 2 * WaveSeconds + 1.5)]
    [InlineData(3, 1, WrapMode.Once, WaveSeconds + 1)]
    public void AnActionRunsWholeTimesHoldsItsLastFrameAndStands(float runs, float hold, WrapMode wrap, double seconds)
    {
        var orvia = Make();
        orvia.PlayAni("wave", runs, hold, () => ends++, true, wrap);
        Assert.Equal(seconds, Until(() => ends > 0), 0.05);
        Frame.Run(3);
        Assert.Equal((1, ChaAniState.WAIT), (ends, orvia.GetAniState()));
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(1)]
    public void AnActionThatWasSwitchedOffBeginsAgainAndEndsOnce(double after)
    {
        var orvia = Make();
        orvia.PlayAni("wave", 1, 1, () => ends++, true, WrapMode.Once);
        // The clip lasts 0.7 seconds and its hold 1 more, so 0.5 breaks off the movement and 1
        // breaks off the hold.
        Frame.Run(after);
        Actors.HideAllCharacter();
        Frame.Run(5);
        Assert.Equal(0, ends);
        Actors.ShowAllCharacter();
        // The time starts anew: no less than a whole wave, no more than a wave with its hold.
        Assert.InRange(Until(() => ends > 0), WaveSeconds - 0.05, WaveSeconds + 1.05);
        Frame.Run(3);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void AGroupGoesRoundAndWhatIsMissingHoldsNobodyUp()
    {
        var orvia = Make();
        var ani = orvia.GetComponentInChildren<Animation>();
        ICharacterActionItem wave = new() { aniName = "wave" }, nod = new() { aniName = "nod" }, none = new() { aniName = "juggle" };
        orvia.PlayAniGroup([wave, none, null, nod], 1, 0, () => ends++);
        // Seeing "wave" again after "nod" proves that the group has gone round and has skipped the
        // missing and the empty entry.
        foreach (string clip in new[] { "wave", "nod", "wave" })
            Until(() => ani.IsPlayingClip(clip));
        Assert.Equal(0, ends);

        orvia.PlayAniGroup([none, none], 1, 1, () => ends++);
        orvia.PlayAni(none, 1, 0, () => ends++);
        orvia.PlayAniEvent(null, 0.2f, WrapMode.Loop, () => ends++);
        // No frame has passed since the three orders, so an actor with nothing to play must call
        // back at once, or a story would wait for it.
        Assert.Equal(3, ends);
        // RemoveAll both counts the complaints about the missing clip and takes them off the list.
        Assert.NotEqual(0, Faults.RemoveAll(fault => fault.Contains("juggle")));
    }

    [Fact]
    public void EveryRowHasItsModelPicturesAndClips()
    {
        var tables = StoryDataManager.Instance;
        foreach (var row in tables.GetCharacterList())
        {
            var actor = Actors.CreateCharacter<Character>(row.id, Eye.Transform.Position, 180);
            Assert.Equal(ChaAniState.WAIT, actor.GetAniState());
            if (row.chaType == CharacterType.Prop)
                continue;
            // The row's own picture is checked together with those of its portraits.
            Assert.All(tables.GetPotraitList(row.chaName).Select(portrait => portrait.aniName).Append(row.potraitName),
                picture => Assert.True(Assets.Has<Sprite>(picture), picture));
            // A name that comes back unchanged has no text behind it.
            Assert.NotEqual(row.gameName, StoryTools.ParseDialogText(row.gameName));
        }
        Stage.Capture();
        // One figure of each build stands for its kind: a clip that fits Orvia or the dog has
        // targets for what it moves.
        foreach (var (owner, id) in new[] { ("Person", Orvia), ("Dog", Dog) })
            foreach (var action in tables.GetCharacterActionList(owner))
                Complaints.None(Assets.Load<AnimationClip>(action.aniName).FaultsOn(Make(id).GetComponentInChildren<Animation>().GameObject));
    }

    [Fact]
    public void EquipmentFadesInAndGoesAfterItsRunsOrWithTheNextWalk()
    {
        var plate = StoryDataManager.Instance.GetCharacterById(Plate);
        var table = StoryDataManager.Instance.characterEquipMap;
        table.list.Add(new() { id = 1, equipPath = plate.resName, aniName = plate.waitAniName, equipType = CharacterEquipTyoe.MODEL_FADE });
        // Rows added to the list are found by id only after the map has been built again.
        table.InitMap();
        var luke = Make(Luke);
        luke._playEquipAni(1, 3.5f);
        var shown = luke.GetComponentInChildren<CharacterEquip>();
        Assert.Equal(0, shown.GetComponent<CanvasGroup>().Alpha);
        // 3.5 runs are cut to 3 whole clips, after which the equipment object is gone.
        Assert.Equal(3 * Assets.Load<AnimationClip>(plate.waitAniName).Length, Until(() => !shown.Exists()), 0.1);

        // So many runs that the equipment can't end by itself here; only the walk can take it
        // away.
        luke._playEquipAni(1, 100);
        luke.MoveTo(Vector3.Zero, 0.04f);
        Frame.Tick();
        Assert.Null(luke.GetComponentInChildren<CharacterEquip>());
    }

    [Fact]
    public void AFadeCallsBackAndACarriedPlateStaysInTheHand()
    {
        var luke = Make(Luke, 240);
        luke.AddCharacterEquip(Plate);
        var plate = luke.CharacterEquip;
        // Adding what is already carried must keep the same object and not put a second plate in
        // the hand.
        luke.AddCharacterEquip(Plate);
        Assert.Same(plate, luke.CharacterEquip);
        luke.SetWaitAni("carry_idle");
        luke.FadeOut(0.5f, () => ends++);
        Frame.Run(0.6);
        Assert.Equal((1, 0f), (ends, luke.Opacity));
        // Measured from the actor's feet, so the result doesn't depend on where he stands.
        var held = plate.Transform.Position - luke.Transform.Position;
        Assert.True(held is { X: < -0.2f, Y: > 0.5f and < 0.9f }, held.ToString());
    }
}
