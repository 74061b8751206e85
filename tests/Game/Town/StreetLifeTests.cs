/*
 * Lets the street and beach run and checks where animals, cars, the airship and strollers are and
 * how they answer a tap. Shown and OffGround read the state of the animals, TapAt aims the camera
 * at a place and taps it, and Watch moves the animals without the rest of the game. The others
 * advance by frames, so their expected places follow from the seconds run before each assertion.
 */
using System.Numerics;

namespace Tests;

public sealed class StreetLifeTests : TownWorld
{
    /// <summary>
    /// Falls back to 90 when the variable is missing or isn't a number. The beach test calls Init
    /// again at second 60, so a value of 60 or less leaves that step out.
    /// </summary>
    static readonly int beachSeconds = int.TryParse(Environment.GetEnvironmentVariable("BEACH_SECONDS"), out int seconds) ? seconds : 90;

    static List<Animal> Shown => AnimalMrg.Instance.animals.FindAll(static animal => animal.IsShown);

    /// <summary>
    /// Distance to the nearest ground whose name begins with the animal's type; zero means that it
    /// stands on one. Min throws if no ground has such a name.
    /// </summary>
    static float OffGround(Animal animal) => GameObject.FindWithTag("ToGroundArea").GetComponentsInChildren<PolygonArea>()
        .Where(ground => ground.Name.StartsWith(animal.Type.ToString(), StringComparison.Ordinal)).Min(ground => ground.Distance(animal.curPoint));

    static void TapAt(Vector3 place)
    {
        // FocusToTarget needs a transform, so a bare object marks the place.
        var mark = new GameObject("mark").Transform;
        mark.Position = place;
        Slots.FocusToTarget(mark, 0.01f, null, -1, Ease.Linear);
        Frame.Run(0.1);
        Input.Press(Eye.m_camera.WorldToScreen(place).AsVector2());
        // A single tick between press and release keeps this a tap and not a hold.
        Frame.Tick();
        Input.Release(Input.PointerPosition);
        Frame.Run(0.1);
    }

    /// <summary>Only the animals move, which is much quicker.</summary>
    static void Watch(int seconds, Action eachStep)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            // Fixed steps of a sixtieth make 18,000 for 300 seconds. The check runs after every
            // step, so a short state such as a landing isn't missed.
            AnimalMrg.Instance.Update(1 / 60f);
            eachStep();
        }
    }

    [Fact]
    public void A_tapped_bird_flies_up_and_every_bird_comes_down_on_its_ground()
    {
        Assert.Equal(7, Shown.Count);
        Assert.All(Shown, static animal => Assert.IsType<Bird>(animal));
        // A sitting bird is chosen, since the test wants to see it take off.
        var bird = Shown.First(static animal => animal.curAnimState == AnimState.idle_Blend);
        TapAt(bird.Transform.Position);
        Assert.Equal(AnimState.fly_begin, bird.curAnimState);
        Frame.Run(1);
        // A second tap in the air must not start the take-off again.
        bird.OnClick();
        Assert.Equal(AnimState.fly_Blend, bird.curAnimState);

        var landed = new HashSet<Animal>();
        // A bird counts when it is in its landing state and exactly on its ground. The set keeps
        // each one once, so seven means that all of them landed.
        Watch(300, () => landed.UnionWith(AnimalMrg.Instance.animals.Where(static one => one.curAnimState == AnimState.fly_over && OffGround(one) == 0)));
        Assert.Equal(7, landed.Count);
    }

    [Theory]
    [InlineData(1, 10), InlineData(2, 17)]
    public void Dog_and_heroine_answer_a_tap_on_their_stroll(int person, int answer)
    {
        var place = Slots.GetSlotTransformBySlotID(Kennel).Position + new Vector3(0, -1, 0);
        var actor = QZStoryManager.Instance.CreateCharacter<Character>(person, place, 180);
        // Removed first, so that the stroll below is the one the character follows.
        actor.RemoveAI();
        actor.AddAI(CharacterAiType.Story, new()
        {
            ChaID = person, ClickAction = [answer],
            Points = [new() { Point = place, ToPoint = [1] }, new() { PointID = 1, Point = place + Vector3.UnitX, ToPoint = [0], ActionID = [1] }],
        });
        TapAt(place + new Vector3(0, 0.3f, 0));
        Frame.Run(1);
        Assert.NotNull(actor.GetSayBubble());
    }

    [Fact]
    public void Crabs_and_one_turtle_of_the_pair_keep_to_the_beach_and_stay_behind_there()
    {
        Town.OpenTownMapFunByTownID(TownModel.Coast, true);
        GoTo(TownModel.Coast);
        Frame.Run(1);
        var starts = Shown.OfType<Crab>().ToDictionary(static crab => crab, static crab => crab.curPoint);
        for (int second = 0; second < beachSeconds; second += 2)
        {
            Frame.Run(2);
            Assert.All(Shown.OfType<Crab>(), static crab => Assert.InRange(OffGround(crab), 0, 0.5f));
            // Init runs again at seconds 60, 360 and so on. The check below then proves that a
            // fresh start doesn't bring out the second turtle.
            if (second % 300 == 60)
                AnimalMrg.Instance.Init();
            Assert.Single(Shown.OfType<SeaTurtle>());
        }
        // Each crab is compared with its own first point, so one that stood still fails.
        Assert.All(starts, static start => Assert.NotEqual(start.Value, start.Key.curPoint));
        Assert.Equal(3, Shown.OfType<Dolphin>().Count());
        Assert.Null(GameObject.FindWithTag("carLayer"));

        GoTo(1);
        Frame.Run(1);
        QZStoryManager.Instance.isStorying = true;
        // One tick is enough for the story flag to hide the animals, and one more to bring back
        // all seven.
        Frame.Tick();
        Assert.Empty(Shown);
        QZStoryManager.Instance.isStorying = false;
        Frame.Tick();
        Assert.Equal(7, Shown.Count);
    }

    [Fact]
    public void A_path_is_found_from_the_very_middle_of_a_square()
    {
        var path = new CurvePath();
        // The square starts at zero and is 10 wide, so (5, 5) is its middle. After the full
        // duration the path must have led away from there.
        path.AgainFindPath(new(5), new(Vector2.Zero, new(10)), true, false);
        Assert.NotEqual(new(5), path.Advance(path.duration));
    }

    [Fact]
    public void Two_cars_come_at_once_in_opposite_lanes_and_two_more_a_minute_later()
    {
        var road = GameObject.FindWithTag("carLayer").Transform;
        Assert.Equal(2, road.ChildCount);
        Assert.True(Math.Abs(road.GetChild(0).Position.X - road.GetChild(1).Position.X) > 5);
        // The road is empty after 45 seconds, and 17 more make 62, when the next pair must be
        // there.
        Frame.Run(45);
        Assert.Equal(0, road.ChildCount);
        Frame.Run(17);
        Assert.Equal(2, road.ChildCount);

        Send(UserEventType.START_STORY, new EndStoryParams());
        Assert.False(road.GameObject.ActiveInTree);
        Send(UserEventType.END_STORY, new EndStoryParams());
        Assert.True(road.GameObject.ActiveInTree);
    }

    [Fact]
    public void The_airship_keeps_to_its_round_once_the_stage_is_built()
    {
        Assert.False(Find<AirShip>().isPlay);
        Dress(Find<AirShip>().slotId, 1);
        ComeHome();
        // Samples 28 places, 8 seconds apart, over 224 seconds. ToList matters: without it each
        // check below would run the query, and with it the game, again.
        var places = Enumerable.Range(0, 28).Select(static _ =>
        {
            Frame.Run(8);
            return Find<AirShip>().Transform.Position;
        }).ToList();
        Assert.All(places, static place => Assert.True(place is { X: > -9 and < 32, Y: > -4 and < 20 }, $"{place}"));
        // An airship that hardly moved would also stay within the bounds, so it must have reached
        // far right and far up.
        Assert.True(places.Max(static place => place.X) > 20 && places.Max(static place => place.Y) > 15);
    }

    [Fact]
    public void A_stroller_answers_a_tap_and_walks_on()
    {
        var orvia = QZStoryManager.Instance.CreateCharacter<Character>(2, new(12, 9, 0), 180);
        orvia.AddAI(CharacterAiType.Story, new()
        {
            ClickAction = [StoryDataManager.Instance.GetChaAiActionByChaId(2, (int)ChaAiActType.Click)[0].id],
            Points = [new() { Point = new(12, 9, 0), ToPoint = [1] }, new() { PointID = 1, Point = new(16, 9, 0), ToPoint = [0], ActionID = [1] }],
        });
        Frame.Run(1);
        TapAt(orvia.Transform.Position + new Vector3(0, 0.6f, 0));
        Frame.Run(1);
        Assert.NotNull(orvia.GetSayBubble());
        Assert.Equal(180, orvia.GetAngle(), 1f);
        // It had set out from 12 but is still short of 14, since the tap made it stop.
        Assert.InRange(orvia.Transform.Position.X, 12.3f, 14);
        Frame.Run(9);
        // Nine seconds later it has reached the second point, so the answer didn't end the walk.
        Assert.Equal(16, orvia.Transform.Position.X, 0.05f);
    }
}
