/*
 * Fills the shown map with animals and runs them frame by frame. Init sorts the map's ground areas
 * by species and creates the species still missing; half a second later InitAnimalData puts the
 * animals on their grounds. Update then drives them, and hides or restores them when a story
 * begins or ends. ResetData hides them before a map change but keeps them in the list, so the next
 * Init can use them again.
 */
using QTK;

/// <summary>Makes the animals of the town that is shown, drives them, and keeps them out of stories.</summary>
public sealed class AnimalMrg : Singleton<AnimalMrg>
{
    public readonly List<Animal> animals = [];

    /// <summary>
    /// Holds just the species with an area on this map. Once ResetData has emptied it, a delayed
    /// InitAnimalData finds no ground and places nobody.
    /// </summary>
    readonly Dictionary<AnimalType, PolygonArea[]> toGroundAreaCollider2DDic = [];
    readonly ResLoader resLoader = new();
    GameObject animalParent;
    bool lastPlaying;

    AnimalMrg() => EventManager.Instance.AddEventListener(UserEventType.SCENE_CLICK_EVENT, AnimalClickEvent);

    public void Init()
    {
        animals.RemoveAll(static animal => !animal.Exists());
        toGroundAreaCollider2DDic.Clear();
        var grounds = GameObject.FindWithTag("ToGroundArea")?.GetComponentsInChildren<PolygonArea>().ToList() ?? [];
        foreach (var type in Enum.GetValues<AnimalType>())
        {
            // Areas are matched by name, with case: one called "Bird_2" belongs to Bird_.
            if (grounds.FindAll(ground => ground.Name.Contains(type.ToString(), StringComparison.Ordinal)) is not { Count: > 0 } own)
                continue;
            toGroundAreaCollider2DDic[type] = [.. own];
            own.ForEach(ground => ground.GameObject.Layer = Animal.GroundLayer(type));
            // The areas are stored before this test, so animals kept from an earlier map still get
            // their new grounds. Inland, only birds are created.
            if (animals.Exists(animal => animal.Type == type) || type != AnimalType.Bird_ && Animal.IsInland)
                continue;
            foreach (var row in StoryDataManager.Instance.animalList.list.Where(row => row.animalType == type))
                CretateAnimal(row);
        }
        if (toGroundAreaCollider2DDic.Count > 0)
            this.After(0.5f, InitAnimalData);
    }

    /// <returns>The last copy, or null.</returns>
    public Animal CretateAnimal(IAnimal row)
    {
        // A count below 1 leaves here, so the loop adds at least one animal and the last element
        // exists at the end.
        if (row.createCount < 1 || resLoader.LoadSync<GameObject>($"{row.animalType}{row.id}") is not { } template)
            return null;
        if (!animalParent.Exists())
        {
            animalParent = new("animalParent");
            animalParent.Transform.SetParent(ViewManager.Instance.gameLayer.Transform, true);
        }
        for (int i = 0; i < row.createCount; i++)
        {
            var animal = EngineObject.Instantiate(template, animalParent.Transform).GetComponent<Animal>();
            animal.GameObject.Name = $"{template.Name}_{i}";
            // Has to come before the animal joins the list, as Type reads the row set here. It
            // also keeps the animal out of sight until InitAnimalData.
            animal.InitBasicData(row);
            animals.Add(animal);
        }
        return animals[^1];
    }

    void InitAnimalData()
    {
        // A turtle adds its twin to the list.
        foreach (var animal in animals.FindAll(static animal => animal.Exists() && animal.isCanInit))
            if (toGroundAreaCollider2DDic.GetValueOrDefault(animal.Type) is [var first, ..] grounds && first.Exists())
                animal.Init(grounds, animals.FindAll(other => other.Type == animal.Type).IndexOf(animal));
        // The animals have just been put in view; if a story is running, the next Update sees a
        // change and hides them again.
        lastPlaying = false;
    }

    public void Update(float dt)
    {
        if (animals.Count == 0 || !animalParent.Exists() || SuccessViewLogic.isSuccessView
            || GameViewLogicData.Instance.m_stageData is { StageType: not StageType.None })
            return;
        bool isStory = QZStoryManager.Instance.isStorying;
        // Acts on the change alone, not in each frame of a story.
        if (isStory != lastPlaying)
            IsPlayAnim(!isStory);
        lastPlaying = isStory;
        // Goes by index, so an animal may add to the list while it is driven; a foreach would
        // throw.
        for (int i = 0; i < animals.Count && !isStory; i++)
            animals[i].FerUpdate(dt);
    }

    void IsPlayAnim(bool isPlay)
    {
        // On the way back, animals that were never begun on this map stay hidden, as SetPosition
        // checks startPlayAnim.
        foreach (var animal in animals)
            animal.SetPosition(isPlay);
    }

    void AnimalClickEvent(int tag, object sender)
    {
        if (sender is SimplePolygonTouchMono { MonoType: SimplePolygonTouchMonoType.Bird or SimplePolygonTouchMonoType.Dolphin } tapped)
            animals.Find(animal => animal.GameObject == tapped.GameObject)?.OnClick();
    }

    /// <summary>Before the map changes.</summary>
    public void ResetData()
    {
        toGroundAreaCollider2DDic.Clear();
        foreach (var animal in animals.Where(static animal => animal.Exists()))
            animal.ResetData();
    }
}
