using QTK;

/// <summary>The town's people, as they stand in the rankings.</summary>
public static class Rivals
{
    const int First = 3, Last = 37, HeroineArriving = 8, FirstApplicant = 25;
    /// <summary>Priya, Mei, Rosa and Sandy only come to eat.</summary>
    static readonly int[] unneeded = [18, 20, 22, 23];

    static readonly Color OwnName = Rgb(64, 129, 189), OtherName = Rgb(162, 91, 65), OwnRim = Rgb(35, 78, 136), OtherRim = Rgb(120, 45, 29);

    /// <summary>All who are not called like the player, in an order of chance.</summary>
    public static int[] Draw()
    {
        string player = Player.userDataModel.UserName;
        int[] people = [.. Enumerable.Range(First, Last - First + 1).Where(id => id != HeroineArriving && NameOf(id) != player)];
        Rng.Shared.Shuffle(people);
        return people;
    }

    /// <summary>Somebody whom the tale doesn't need and who doesn't work for the player, and so may run another restaurant.</summary>
    public static bool IsFree(int characterId) => unneeded.Contains(characterId)
        || characterId >= FirstApplicant && !(Player.npcModel.GetNpcByCharacterId(characterId) is { } row && Player.npcModel.IsUnlock(row.id));

    public static string NameOf(int characterId) => LocalizedLang.GetStoryValueByKey(StoryDataManager.Instance.GetCharacterById(characterId)?.gameName ?? "");
    public static Color RimOf(RankingPlayerVO player) => player.isLocal ? OwnRim : OtherRim;

    /// <summary>Writes a face and a name into a row.</summary>
    public static void Show(RankingPlayerVO player, BaseViewLogic owner, Image face, Text name)
    {
        (name.Value, name.Color) = (player.nickName, player.isLocal ? OwnName : OtherName);
        face.Sprite = owner.Load<Sprite>(HeadOf(player.characterID) + "_bg");
    }

    public static string HeadOf(int characterId) => StaticDataManager.instance.AlbumCharacterMap.GetItem(characterId)?.PicPortrait
        ?? StoryDataManager.Instance.GetCharacterById(characterId)?.resName.Replace("person_", "head_") ?? "head_orvia";

    static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f, 1);
}
