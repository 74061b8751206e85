using QTK;

/// <summary>A round portrait on its own background.</summary>
public sealed class PlayerPortrait : EventTarget
{
    public Image HeadIcon, HeadIconBg;

    static UserDataModel Profile => Player.userDataModel;

    /// <summary>Whoever has not chosen yet gets the first portrait, and some name once the story has asked for one.</summary>
    public static void GiveDefaults()
    {
        if (Profile.userDataVo is null)
            return;
        if (Profile.CharacterID < 1 && Player.albumCollectionModel.GetAllCollectionCharacter() is [var first, ..])
            Profile.CharacterID = first.CharacterID;
        if (Profile.UserName.IsNullOrEmpty() && Player.townTaskModel.IsTaskCompleteById(UserDataModel.PlayerNamingTask))
            Profile.UserName = StaticDataManager.instance.GetUserNameByRandom(true, 0);
    }

    /// <summary>Shows the player, now and after every change.</summary>
    /// <param name="name">Where the name is written, if anywhere.</param>
    public void Follow(BaseViewLogic owner, Text name = null)
    {
        void Refresh()
        {
            Show(StaticDataManager.instance.AlbumCharacterMap.GetItem(Profile.CharacterID), owner);
            name?.Value = Profile.UserName is { Length: > 0 } known ? known : "???";
        }

        AddEventListener(UserEventType.UPDATE_USER_INFORMATION, (_, _) => Refresh());
        Refresh();
    }

    /// <summary>Without a character it stays as it is.</summary>
    public void Show(IAlbumCharacterVO character, BaseViewLogic owner)
    {
        if (character is not null)
            (HeadIcon.Sprite, HeadIconBg.Sprite) = (owner.Load<Sprite>(character.PicPortrait), owner.Load<Sprite>(character.PicPortrait + "_bg"));
    }
}
