/// <summary>What the tables say that guests and staff do, hold, say and like to eat. What they don't say is null.</summary>
public static class NpcActions
{
    const int RunsOfHeldThings = 10;

    static StoryDataManager Tables => StoryDataManager.Instance;

    extension(NpcManager npcs)
    {
        public INpcActionItem GetNpcActionItemByType(int npcId, int actionType) => Tables.GetINpcActionByNpcIdAndType(npcId, actionType);
        public string GetNpcAnimNameByType(int npcId, int actionType) => npcs.GetNpcActionItemByType(npcId, actionType)?.ActionRes;

        /// <param name="npcId">The character who carries it.</param>
        public string GetFoodAnimNameByType(int foodId, int npcId, int actionType) => Tables.GetFoodActionByNpcIdAndType(foodId, npcId, actionType)?.ActionRes;

        /// <summary>Hands somebody the things of an action. The second goes onto whatever is held by then.</summary>
        public void SetCharacterEquip(INpcActionItem _actionItem, CharacterBase _character)
        {
            if (_actionItem is null || !_character.Exists())
                return;
            Hand(_character, _actionItem.ItemID1, _actionItem.Item1Action);
            Hand(_character.CharacterEquip ?? _character, _actionItem.ItemID2, _actionItem.Item2Action);
        }

        public void ClearCharacterEquip(CharacterBase _character)
        {
            if (_character.Exists())
                _character.DestroyCharacterEquip();
        }

        public IOrderDialog GetRandomOrderDialog() => Tables.NpcOrderDialogMap.list is { Count: > 0 } talks ? talks[npcs.RandomIndex(talks.Count)] : null;

        /// <summary>Those of a guest's favourite dishes that can be made: the learned ones, and the secret ones.</summary>
        public List<int> GetNpcUnlockCookIDList(INpcItem npc)
            => npc.foodList.FindAll(static id => RecipeOf(id) is { IsShow: 0 } || CookBookManager.Instance.IsLearned(id));

        /// <summary>Two of them, or as many as there are.</summary>
        public List<ICookBookVO> GetCookbookByRandom(INpcItem npc)
        {
            var ids = npcs.GetNpcUnlockCookIDList(npc);
            if (ids.Count > 2)
                ids = [.. ids.OrderBy(static _ => Rng.Shared.Next()).Take(2)];
            return [.. ids.Select(RecipeOf).OfType<ICookBookVO>()];
        }
    }

    internal static ICookBookVO RecipeOf(int id) => StaticDataManager.instance.GetICookBookVOByCookBookId(id);

    static void Hand(CharacterBase holder, int thing, string clip)
    {
        if (thing <= 0)
            return;
        holder.AddCharacterEquip(thing);
        if (clip.Length == 0)
            return;
        holder.CharacterEquip?.PlayWait();
        holder.PlayEquipAction(clip, null, RunsOfHeldThings);
    }
}
