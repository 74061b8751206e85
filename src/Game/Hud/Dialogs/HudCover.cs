using QTK;

/// <summary>A screen's hold on the top bar and on the main screen's buttons. Both are given back when the screen closes, exactly once.</summary>
public sealed class HudCover
{
    readonly BaseViewLogic view;
    readonly TopViewSubCell wish;
    bool holdsMain = true;
    bool keepsMain;

    internal HudCover(BaseViewLogic view, TopUIInfoType[] parts)
    {
        this.view = view;
        wish = new() { cKey = view.GameObject, uiList = parts, uiDataDic = [] };
        TopUIViewLogic.PushSub(wish, false);
        Send(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        view.Closing += OnClosing;
    }

    /// <summary>The counters only count: none leads to the shop or anywhere else.</summary>
    public HudCover WithoutPlus() => Send(UserEventType.TOP_ADD_SUB_UPDATE, Array.ConvertAll(wish.uiList, part => (part, 0)));

    /// <summary>For <see cref="TopUIInfoType.TITLE"/>.</summary>
    public HudCover Title(string title) => Send(UserEventType.TOP_NAME_SUB_UPDATE, title);

    /// <summary>For <see cref="TopUIInfoType.BACK"/>, which closes the screen unless told what to do instead.</summary>
    public HudCover Back(Action instead = null) => Send(UserEventType.TOP_BACK_SUB_UPDATE, new TopUIViewCloseData { viewLogic = view, callBack = instead });

    /// <summary>The item that <see cref="TopUIInfoType.COLLECTION"/> counts.</summary>
    public HudCover Collecting(int itemId)
    {
        wish.uiDataDic[TopUIInfoType.COLLECTION] = itemId;
        return this;
    }

    /// <summary>The main screen's buttons stay away after the screen has closed, until <see cref="GiveBackMain"/>.</summary>
    public void KeepMain() => keepsMain = true;

    public void GiveBackMain()
    {
        if (!holdsMain)
            return;
        holdsMain = false;
        Send(UserEventType.MAIN_POP_SUB_UPDATE, null);
    }

    void OnClosing()
    {
        TopUIViewLogic.PopSub(wish.cKey);
        if (!keepsMain)
            GiveBackMain();
    }

    HudCover Send(UserEventType what, object data)
    {
        EventManager.Instance.DispatchEvent(what, data);
        return this;
    }
}
