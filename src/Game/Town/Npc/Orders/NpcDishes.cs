/// <summary>Dishes in the hand and on the table. A dish is an actor that holds its plate; a recipe without one is cooked and eaten unseen.</summary>
public static class NpcDishes
{
    const string PlateAtRest = "pm_baipanzi_daiji";
    const int SampleRecipe = 1;

    static NpcManager Npcs => NpcManager.Instance;
    static TownWayPointManager Ways => TownWayPointManager.Instance;

    extension(NpcAiBase npc)
    {
        internal void PickUpDish(int recipe, NpcActionType move = NpcActionType.Food_Take)
        {
            if (NpcActions.RecipeOf(recipe) is not { CharacterID: > 0 } row)
                return;
            npc.Character.AddCharacterEquip(row.CharacterID);
            npc.Character.CharacterEquip?.AddCharacterEquip(Npcs.PanziID);
            MoveDish(npc, recipe, move, PlayOnce);
        }

        /// <summary>From now on it walks and stands as somebody with a plate does, until <see cref="NpcAiBase.DestroyEquip"/>.</summary>
        internal void CarryDish(int recipe)
        {
            MoveDish(npc, recipe, NpcActionType.Food_Walk, static (thing, clip) => thing.SetWaitAni(clip));
            if (npc.ActionOf(NpcActionType.ServingIdle) is { } stand)
                npc.Character.SetWaitAni(stand.ActionRes);
            if (npc.ActionOf(NpcActionType.Serving) is { } walk)
                npc.Character.SetWalkAni(walk.ActionRes);
        }

        internal void PutDownDish(int recipe) => MoveDish(npc, recipe, NpcActionType.Food_Put, PlayOnce);
    }

    extension(NpcManager npcs)
    {
        /// <summary>For developers: a dish at every place, and a guest on every chair.</summary>
        public void AddAllFood()
        {
            RestaurantID[] areas = npcs.IsCurrentMapArea(RestaurantID.Mainhall)
                ? [RestaurantID.OpenAirRestaurant, RestaurantID.Mainhall]
                : [RestaurantID.Entertainment2];
            var guests = new Queue<INpcItem>(StoryDataManager.Instance.NpcMap.list.Where(row => row.IsGuest && npcs.BrainOf(row.id) is null));
            foreach (int area in areas.Select(static area => (int)area))
                foreach (int seat in Ways.GetAllPointByType(area, MapPointType.SeatPoint) ?? [])
                {
                    Lay(SampleRecipe, area, seat);
                    if (Ways.m_SeatPointState[seat] == 0 && guests.TryDequeue(out var guest))
                        npcs.ShowSeated(guest.id, area, seat);
                }
        }
    }

    /// <summary>Puts a dish on the table before a seat, in place of the one that is there.</summary>
    internal static void Lay(int recipe, int restaurant, int seat)
    {
        if (NpcActions.RecipeOf(recipe) is not { CharacterID: > 0 } row
            || Npcs.CreateItemCharacter(row.CharacterID, restaurant, MapPointType.FoodPoint, seat, KeyOf(seat)) is not { } dish)
            return;
        dish.SetWaitAni(dish.ChaData.waitAniName);
        dish.AddCharacterEquip(Npcs.PanziID);
        dish.CharacterEquip?.SetWaitAni(PlateAtRest);
    }

    internal static void Clear(int seat) => NpcManager.People?.RemoveNpcItemCharacter(KeyOf(seat));

    /// <summary>A seat has one dish at a time. The view's own keys are above 0.</summary>
    static int KeyOf(int seat) => -seat;

    static void PlayOnce(CharacterBase thing, string clip) => thing.PlayAni(clip, 0, 0, null, true, WrapMode.Once);

    static void MoveDish(NpcAiBase npc, int recipe, NpcActionType move, Action<CharacterBase, string> play)
    {
        var dish = npc.Character.CharacterEquip;
        foreach (var (thing, food) in new[] { (dish, recipe), (dish?.CharacterEquip, Npcs.PanziFoodId) })
            if (thing is not null && Npcs.GetFoodAnimNameByType(food, npc.NpcItem.CharacterID, (int)move) is { Length: > 0 } clip)
                play(thing, clip);
    }
}
