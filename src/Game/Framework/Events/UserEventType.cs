/// <summary>Numbers of the events that the whole game shares, for <see cref="QTK.EventManager"/>.</summary>
public enum UserEventType
{
    /// <summary>Nobody sends or hears this.</summary>
    TEST = 1000,
    ENTER_TOWN,
    /// <summary>With an EndStoryParams that names the story.</summary>
    START_STORY,
    /// <summary>With an EndStoryParams that names the story and says whether it was broken off.</summary>
    END_STORY,
    /// <summary>With the TownTaskVO that has changed, or null when it was the day.</summary>
    TASK_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    COIN_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    DIAMOND_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    PROP_UPDATE,
    /// <summary>With the item's id. Its counter shows what the player has.</summary>
    ITEM_UPDATE,
    STAGE_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    ENERGY_UPDATE,
    /// <summary>With a TopViewSubCell: <see cref="TopUIViewLogic.PushSub"/> sends it.</summary>
    TOP_PUSH_SUB_LIST,
    /// <summary>With a TopViewSubCell: <see cref="TopUIViewLogic.PushSub"/> sends it.</summary>
    TOP_PUSH_SUB_LIST_IMMEDIATELY,
    /// <summary>With the GameObject that the wish was made for: <see cref="TopUIViewLogic.PopSub"/> sends it.</summary>
    TOP_POP_SUB_LIST,
    TOP_HIDE_ALL_SUB_UPDATE,
    /// <summary>With the TopUIInfoTypes that go, as a list.</summary>
    TOP_HIDE_SUB_UPDATE,
    /// <summary>With a list of TopUIChangeShow.</summary>
    TOP_UI_SHOW_CHANGE,
    /// <summary>With the MainUIInfoType that stays in sight.</summary>
    MAIN_PUSH_SUB_UPDATE,
    MAIN_POP_SUB_UPDATE,
    /// <summary>With the slot's id.</summary>
    SLOT_UNLOCK_COMPLETE,
    /// <summary>With true when a level opens, false when it closes.</summary>
    GAME_STATUS,
    UPDATE_TIMER,
    /// <summary>With an Action&lt;object[]&gt;. The top bar calls it with its counters' Transforms: stars, coins, diamonds, prosperity.</summary>
    PLAY_COLLECT_ANIM,
    /// <summary>With the item's id. Nobody hears this.</summary>
    FOOD_ITEM_UPDATE,
    /// <summary>With the recipe's id. Nobody hears this.</summary>
    COOK_BOOK_STATUS_UPDATE,
    /// <summary>With false; nobody reads it.</summary>
    COOK_BOOK_UPDATE,
    /// <summary>With an Action&lt;object[], Action&gt;. Home calls it with the Transforms of its book and the book's dot, and what to do at the end.</summary>
    COOK_BOOK_COMPLETE_COLLECTION,
    /// <summary>With why: a constant of CookBookViewLogic.</summary>
    COOK_BOOK_CLOSE_VIEW,
    /// <summary>With whether the player has seen the book arrive before.</summary>
    COOK_BOOK_FUNCTION_OPEN,
    /// <summary>With the foods that are to be shown, as ItemVO[].</summary>
    COOK_BOOK_PROP_ANIM,
    /// <summary>With the recipe's id.</summary>
    COOK_BOOK_LEARNING_COMPLETE,
    /// <summary>With a StarFlyData.</summary>
    TOPUI_STAR_FLY,
    /// <summary>With whether a photo is shown large.</summary>
    ALBUM_PHOTO_SHOWBIGPIC,
    /// <summary>With an object[]: a PhotoType and the id of what is new in the album.</summary>
    ALBUM_UPDATE_REDPOINT,
    UPDATE_USER_INFORMATION,
    /// <summary>With an Action&lt;object&gt;. Home calls it with the Transform of its Play button.</summary>
    SIGNIN_PROP_FLY,
    GUIDE_CLICK,
    ENTER_STAGE,
    /// <summary>With 1 out of a level, 2 out of its results.</summary>
    STAGE_TO_HOMESCENE_END,
    /// <summary>With a GuideNewFunctionType, or its number.</summary>
    GUIDE_OPEN_NEW_FUNCTION,
    /// <summary>With the gameplay_Id of the rule that has shown itself.</summary>
    GUIDE_STAGE_GAMEPLAY_TYPE,
    /// <summary>With the word.</summary>
    GUIDE_CROSS_WORD_END,
    BEGIN_CROSS_WORD,
    END_CROSS_WORD,
    /// <summary>With the slot's id.</summary>
    AWAIT_SLOT_BUILDOVER,
    /// <summary>With the task's TaskItemLogic.</summary>
    GUIDE_START_TASK,
    /// <summary>With an Action&lt;object[]&gt;. The top bar calls it with three things for each counter: see TopUIViewLogic.OnSettlementAnim.</summary>
    SETTLEMENT_COIN_COLLECT_ANIM,
    UPDATE_EXTRAWORD_INFO,
    /// <summary>With pairs of a TopUIInfoType and 1 if that counter can be pressed, 0 if not.</summary>
    TOP_ADD_SUB_UPDATE,
    /// <summary>With the title.</summary>
    TOP_NAME_SUB_UPDATE,
    /// <summary>With a TopUIViewCloseData: what the back button closes.</summary>
    TOP_BACK_SUB_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    ENTER_OR_EXIT_SHOP_EVENT,
    EXIT_SHOP_CLOSE_VIEW_EVENT,
    /// <summary>With the ShopVO that was bought.</summary>
    PUZZLE_PASS_PRODUCT_PURCHASE_COMPLETE,
    /// <summary>With the part of the row to be shown anew: a constant of PuzzlePassItemLogic.</summary>
    UPDATE_PUZZLE_PASS_ITEM_SHOW,
    /// <summary>Nobody sends or hears this.</summary>
    UPDATE_PUZZLE_PASS_ITEM_SIBLINGINDEX,
    /// <summary>With whether the shop's effects are shown.</summary>
    SHOP_EFFECT_ACTIVE_EVENT,
    /// <summary>With the purchase's PayEventData.</summary>
    UPDATE_SHOP_SHOW_LIST_EVENT,
    /// <summary>Nobody sends or hears this.</summary>
    IPA_VERIFY_ORDER_EVENT,
    /// <summary>With a HoldChange: who keeps presses from the town, or lets go.</summary>
    POLYGONTOUCH_IGNORE_CLICK,
    FROM_MAINUI_TO_STAGE,
    LOGIN_CG_END,
    /// <summary>With a MainPopEventData, or null for what is waiting already.</summary>
    MAIN_AUTO_POP_SHOW,
    MAIN_POP_CLOSE_SHOW,
    /// <summary>Nobody sends or hears this.</summary>
    COSPLAY_FUNCTION_OPEN,
    TASK_MAIL_NUM_UPDATE,
    /// <summary>Nobody sends or hears this.</summary>
    RELOAD_TOWNMAP,
    MSG_EXIT_EVENT,
    NOTICE_SET_UPDATE_EVENT,
    /// <summary>With the phone's answer: "true" or "false".</summary>
    PRIVACY_SET_UPDATE_EVENT,
    /// <summary>With the slot's id.</summary>
    CLICK_SLOT_EVENT,
    /// <summary>With the Transforms that fly into the Play button, as a list.</summary>
    MAIN_COLLECT_ANI,
    CLOSE_NET_LOADING_VIEW,
    REQUEST_ACTIVITY_LIST,
    /// <summary>With a string[]: the run's id and its event's.</summary>
    REQUEST_ACTIVITY_CLOSE,
    ACTIVITY_SERVER_DATA_CLEAR,
    REQUEST_ACTIVITY_LIST_UPDATE,
    BACK_HOT_DOWNLOAD,
    BACK_HOT_DOWNLOAD_SUCCEED,
    /// <summary>With an Action that opens the update's dialog.</summary>
    BACK_HOT_DOWNLOAD_SHOW,
    LOGIN_GAME_SERVER_SUCCEED,
    /// <summary>Nobody hears this.</summary>
    LOGIN_GAME_PROCESSING_FINISH,
    FB_LOGIN,
    /// <summary>With whether the results' star and people are shown.</summary>
    CHANGE_SUCCESS_VIEW_STAR,
    /// <summary>With a Func&lt;bool&gt; for the end of the animation, or null.</summary>
    PLAY_ANIM_PROSPERITY,
    /// <summary>With an NpcBubbleData: who, and which bubble comes next.</summary>
    NPC_STORY_CLOSE_BUBBLE,
    VERSION_UPDATE_POP,
    /// <summary>With the RedPointConditionType that may have changed.</summary>
    RED_POINT,
    /// <summary>With an NpcEmployViewState.</summary>
    NPC_EMPLOY_VIEW_EVENT,
    /// <summary>With the id of the staff slot.</summary>
    NPC_EMPLOY_INFO_Update,
    /// <summary>With the guest's greeting, an action of the way point.</summary>
    NPC_AI_LOBBY_MANAGER_FAREWELL,
    /// <summary>With the guest's greeting, an action of the way point.</summary>
    NPC_AI_LOBBY_MANAGER_WELCOME,
    HALLOWEEN_REFRESH_ITEM,
    /// <summary>With the purchase's PayEventData: its goods are in the list that opens now.</summary>
    OPEN_RECEIVE_REWARD,
    /// <summary>With the purchase's PayEventData, or null if nothing was bought.</summary>
    CLOSE_RECEIVE_REWARD,
    FACEBOOK_BIND_SUCCESS,
    /// <summary>With the CosplayChooseType of the season that dresses the town.</summary>
    TOWNMAP_ACTIVE_HANDLE,
    END_STORY_PLAY_CURTAIN,
    /// <summary>With the row of the level that was reached.</summary>
    UPGRADE_PROSPERITY_ITEM_UPDATE,
    /// <summary>With the SlotAtionCmd for the pier's old planks.</summary>
    R2_SPECIAHANDLE_MATOU,
    /// <summary>Nobody sends or hears this.</summary>
    NEW_FUNCTION_OPEN,
    /// <summary>With an ExecuteFunctionType, or its number.</summary>
    GUIDE_EXECUTE_FUNCTION,
    /// <summary>With the seconds until the next energy, or a constant of ProsperityLevelModel.</summary>
    UPDATE_ENERGY_COUNTDOWN,
    /// <summary>With the SimplePolygonTouchMono that was pressed.</summary>
    SCENE_CLICK_EVENT,
    /// <summary>With a state: a constant of SceneEventModel.</summary>
    SCENE_EVENT_UPDATE,
    DINING_CAR_OPEN_EVENT,
    /// <summary>With the TownCamera.</summary>
    SCREEN_SCAL_EVENT,
    LOADING_RANDOM_TIPS,
    /// <summary>With whether there is energy.</summary>
    MAIN_SIDE_ICON_ALIGN,
    PLAY_GUIDE,
    /// <summary>With the event's number in MainPopId.</summary>
    SCENE_ACTIVITY_SWITCH_EVENT,
    /// <summary>With 1, which closes the preview.</summary>
    CHRISTMAS_PREVIEW_REWARD_EVENT,
    MANDATORY_UPGRADE_VERSION,
    /// <summary>With the progress, from 0 to 1.</summary>
    SWITCH_MAP_LOADING_EVENT,
    DiningCar_UpdateProgress,
    CLOSE_PIGGYBANK_EVENT,
    /// <summary>With whether there is energy.</summary>
    TOP_UI_ENERGY_ICON,
    INIT_LOCALLIZED_MODEL,
    /// <summary>With the index of the row that unfolds, or MoneyForSkinViewLogic.FoldAll.</summary>
    MONEY_FOR_SKIN_DISABLE_HIDE,
    END_STORY_AFTER,
    MAIN_EXCHANGE_ICON_UPDATE,
    MONTH_CARD_UPDATE_ITEM_SHOW,
    /// <summary>With an int[]: the gift centre's mode and the type of the page that has sold.</summary>
    GIFT_INTEGRATION_BUY_SUCCESS,
    /// <summary>With the type of the page in sight.</summary>
    GIFT_INTEGRATION_OPEN,
    /// <summary>With an Action&lt;object[]&gt;. The top bar calls it with the Transform of its ticket counter.</summary>
    PLAY_BUY_CHALLENGETICKET_ANIM,
    /// <summary>With an int[]: the chosen customer's place, -1 second if the van goes there now, and a number that nobody reads.</summary>
    TAKEAWAY_SELECT_NPC,
    /// <summary>With an int[]: a customer's place, and 1 if the slip changes to him, 0 if only his time does.</summary>
    TAKEAWAY_SELECT_NPC_DETAILS,
    TAKEAWAY_UPDATE_PROGRESS,
    /// <summary>With the new customer's place.</summary>
    TAKEAWAY_NPC_ADD,
    /// <summary>With an int[]: the customer's place, and 0.</summary>
    TAKEAWAY_UPDATE_ORDER_FINISH,
    TAKEAWAY_STATE_REWARD,
    /// <summary>With the customer's place.</summary>
    TAKEAWAY_ORDER_REMOVE,
    /// <summary>With TakeawayViewLogic.Lock or Unlock.</summary>
    TAKEAWAY_TOUCH_STATE,
    RICHMAN_GIFT_GOLDROAD_UPDATE,
    /// <summary>With a RichmanPlayerMoveData.</summary>
    RICHMAN_PALYER_UPDATE_POS,
    /// <summary>With a RichmanViewWalkData.</summary>
    RICHMAN_PALYER_WALK_ANIM,
    ENTER_MAIN_UI,
    CHALLENGE_CLOSE_VIEW,
    /// <summary>With the TopUIInfoTypes that the bar shows now.</summary>
    TOP_SUB_SHOWN,
}
