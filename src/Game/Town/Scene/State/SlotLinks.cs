using QTK;

/// <summary>Parts of other slots that move along when a part of this one is tapped: "door,sign#1003:lamp,flag&amp;1004;…".</summary>
public static class SlotLinks
{
    const StringSplitOptions NoEmpty = StringSplitOptions.RemoveEmptyEntries;

    extension(TownSlotManager slots)
    {
        /// <returns>For each group of parts the slots and their parts, null for a whole look. Null for an empty or a faulty text.</returns>
        public Dictionary<string[], Dictionary<int, string[]>> SplitLinkAction(string linkAction)
        {
            if ((linkAction ?? "").Split(';', NoEmpty) is not { Length: > 0 } entries)
                return null;
            var groups = new Dictionary<string[], Dictionary<int, string[]>>();
            foreach (string entry in entries)
            {
                if (entry.Split('#', NoEmpty) is not [var names, var links, ..])
                    continue;
                var linked = groups[names.Split(',', NoEmpty)] = [];
                foreach (string link in links.Split('&', NoEmpty))
                {
                    string[] halves = link.Split(':', NoEmpty);
                    if (!int.TryParse(halves.FirstOrDefault(), out int slotId))
                    {
                        Log.E($"[TownSlotManager] '{link}' in the link '{linkAction}' names no slot");
                        return null;
                    }
                    linked[slotId] = halves.Length > 1 ? halves[1].Split(',', NoEmpty) : null;
                }
            }
            return groups;
        }

        /// <summary>The linked objects as they stand now. Looks that move by themselves are left out.</summary>
        public Dictionary<string[], List<Transform>> GetLinkActionSlot(Dictionary<string[], Dictionary<int, string[]>> linkDic)
            => linkDic is { Count: > 0 }
                ? linkDic.ToDictionary(static group => group.Key, group => group.Value.SelectMany(link => PartsOf(slots, link.Key, link.Value)).ToList())
                : null;
    }

    static IEnumerable<Transform> PartsOf(TownSlotManager slots, int slotId, string[] names)
    {
        if (slots.GetLook(slotId) is not { } look || look.GetComponentInChildren<Animation>() is not null)
            return [];
        return names is null ? [look] : names.Select(name => look.FindChildRecursion(name)).Where(static part => part is not null);
    }
}
