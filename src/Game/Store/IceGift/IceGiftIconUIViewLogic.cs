/// <summary>An icon for the ice gift alone. The main screen shows the gift centre's instead.</summary>
public sealed class IceGiftIconUIViewLogic : OfferIconLogic
{
    public Image BtnImage;

    static SpecialGiftModel Ice => Player.specialGiftModel;

    /// <summary>
    /// Reading this can change the model: a pack below 0 seconds is closed here, and the second
    /// check then gives null. At exactly 0 the pack still counts as open.
    /// </summary>
    protected override long? SecondsLeft
    {
        get
        {
            if (Ice.GetIceGiftOpenState() && Ice.SecondsLeft < 0)
                Ice.CloseIceActivity(false);
            return Ice.GetIceGiftOpenState() ? Ice.SecondsLeft : null;
        }
    }

    public override void init()
    {
        // Without a product the quality is 1 and there is no lightning, so the plain low picture
        // is chosen.
        Dress(BtnImage, (Ice.GetIceQuality() == 1, Ice.HaveLightning()) switch
        {
            (true, true) => "ui_icon_ice_lowlightning",
            (true, false) => "ui_icon_ice_low",
            (false, true) => "ui_icon_ice_hight_lightning",
            (false, false) => "ui_icon_ice_hight",
        });
        base.init();
    }

    protected override void Open() => Show<IceGiftViewLogic>(new IceGiftViewData { state = OfferState.FromIcon });
}
