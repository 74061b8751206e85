/*
 * Views of the menu are opened side by side, and a change made in one is looked for in the others.
 * The name and portrait editor, the two settings dialogs and the back button are worked through
 * their handlers, while the recipe book and the collected things are started by events. Notices
 * takes the place of the device's permission for messages. Most tests finish by checking that home
 * is free again.
 */
using QTK;

namespace Tests;

/// <summary>The menu, the settings and the profile.</summary>
public sealed class MenuTests : HomeWorld
{
    sealed class Notices : NoticeManager
    {
        /// <summary>
        /// The test sets this to play the device granting its permission.
        /// </summary>
        public bool AreAllowed;

        public override bool GetPushState() => AreAllowed;
    }

    /// <summary>
    /// A sprite's name may carry the "(Clone)" suffix of a copy, which would spoil the comparison.
    /// </summary>
    static string Face(PlayerPortrait portrait) => portrait.HeadIcon.Sprite.Name.Replace("(Clone)", "");

    [Fact]
    public void A_new_name_and_portrait_show_at_once_and_a_forbidden_name_is_refused()
    {
        // Portrait 3, which is picked below, is among those reported here.
        Models.albumCollectionModel.SyncServerCharacterData("[1, 3]");
        var told = new List<string>();
        var menu = Open<MainMenuCatalogViewLogic>(animate: true);
        var settings = Open<GameSettingViewLogic>();
        var editor = Open<ChangeCharacterInfoViewLogic>();
        AnalyticInit.Events = (name, values) => told.Add(values);
        string forbidden = StaticDataManager.instance.NickNameLimitList.list[0].words;
        // Refused are a forbidden word in disguise, a name with markup and one of mere spaces. The
        // disguise is a dash after the first letter and capitals: "abc" would become "A-BC".
        foreach (string refused in new[] { forbidden.Insert(1, "-").ToUpperInvariant(), "<size=70>Bo", "  " })
        {
            editor.NameInput.Value = refused;
            editor.OnClickConfirm();
            Assert.Equal(("", false), (editor.NameInput.Value.Trim(), editor.ConfirmBtn.Interactable));
        }

        editor.OnClickRandom();
        // The typed name replaces the random one, and its spaces are cut off. The random click is
        // still counted in the event, as g_random_number.
        editor.NameInput.Value = " Mo ";
        editor.HeadList.GetItemList[2].GetComponent<CharacterHeadItemLogic>().OnItemClick();
        editor.OnClickConfirm();
        Assert.Equal("""{"g_name":"Mo","g_portrait":3,"g_close_type":3,"g_random_number":1}""", told[^1]);
        // Menu and settings were opened before the editor and are not reopened, so they have to
        // follow the change while they lie beneath it.
        Assert.Equal(("Mo", "head_otto", "head_otto"), (menu.PlayerName.Value, Face(menu.Head), Face(settings.CharacterHead)));
        settings.OnCloseClick();
        menu.OnClickPeople();
        Frame.Run(3);
        Assert.True(menu.Exists());
        ViewManager.Instance.OnBackPressed();
        Frame.Run(1);
        AssertHomeIsFree();
    }

    /// <summary>
    /// The first dialog shortens ten letters to the first and last four and leaves three as they
    /// are, without a prefix. The second always shows the whole id behind "id:".
    /// </summary>
    [Theory]
    [InlineData("abcdefghij", "id:abcd...ghij", "id:abcdefghij")]
    [InlineData("abc", "abc", "id:abc")]
    public void The_id_is_shown_and_copied(string id, string beside, string whole)
    {
        Models.userDataModel.UserId = id;
        Assert.Equal((beside, whole), (Open<GameSettingViewLogic>().UidLab.Value, Open<GameSettingNewViewLogic>().UidLab.Value));
        Find<GameSettingViewLogic>().OnClickUserId();
        // What is copied is the bare id, neither shortened nor prefixed.
        Assert.Equal(id, Device.Current.Clipboard);
    }

    [Fact]
    public void Notices_stay_off_until_the_device_allows_them()
    {
        var device = new Notices();
        UserDefault.Notices = device;
        var settings = Open<GameSettingNewViewLogic>();
        settings.NoticeBtn.Value = true;
        // The device says no, so the switch falls back.
        Assert.False(settings.NoticeBtn.Value);
        device.AreAllowed = true;
        // The event alone turns the switch on once the device allows it, without another tap.
        Send(UserEventType.NOTICE_SET_UPDATE_EVENT);
        Assert.True(settings.NoticeBtn.Value);
        // This is another dialog's switch, and it writes the same setting.
        Open<GameSingleSettingViewLogic>().NoticeBtn.Value = false;
        Assert.False(UserDefault.Instance.IsNoticeOn());
    }

    [Fact]
    public void The_way_back_from_a_preview_is_taken_once()
    {
        int left = 0;
        var back = Open<BackBtnViewLogic>(new BackBtnViewData { Action = () => left++ });
        ViewManager.Instance.OnBackPressed();
        // The key and the button come in the same frame, and the action must still run once.
        back.OnClickBack();
        Assert.Equal(1, left);
        AssertHomeIsFree();
    }

    [Fact]
    public void A_screen_that_closes_below_another_leaves_it_its_counters()
    {
        var below = Open<BackBtnViewLogic>();
        Open<CommonReceiveRewardsViewLogic>();
        // The lower view goes first. The coin's plus sign and home's buttons must stay hidden,
        // because the reward list above still wants them so.
        below.OnClickBack();
        Frame.Run(1);
        Assert.Equal((false, false), (Bar.AddIconCoin.ActiveSelf, MainScreen.m_SubVisible));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(9)]
    public void The_recipe_book_arrives_takes_its_foods_and_frees_the_screen(int foods)
    {
        var book = MainScreen.Recipes;
        // The foods are sent before the book is told to open. Nine are more than its four slots
        // hold, and none at all must not leave the screen locked.
        Send(UserEventType.COOK_BOOK_PROP_ANIM, Enumerable.Range(5001, foods).Select(id => new ItemVO { id = id, num = 2 }).ToArray());
        Send(UserEventType.COOK_BOOK_FUNCTION_OPEN, false);
        Assert.True(ViewManager.Instance.GetTouchMaskVisible());
        Frame.Run(2.3);
        Assert.Equal(Math.Min(foods, 4), book.RecipeAnimTran.Count(slot => slot.GameObject.ActiveSelf));
        Frame.Run(3);
        AssertHomeIsFree();
    }

    [Fact]
    public void Collected_things_fly_into_Play()
    {
        var thing = Views.Create("AwardItem", ViewManager.Instance.canvas.Transform).Transform;
        Send(UserEventType.MAIN_COLLECT_ANI, new List<Transform> { thing });
        float last = 0;
        for (int tick = 0; tick < 90 && thing.Exists(); tick++)
        {
            // The height is read before each frame because the thing is gone after the last one;
            // what remains is where it was just before it vanished.
            last = thing.Position.Y;
            Frame.Tick();
        }
        Assert.False(thing.Exists());
        Assert.Equal(MainScreen.PlayGameBtn.Transform.Parent.Parent.Position.Y, last, 0.001f);
    }
}
