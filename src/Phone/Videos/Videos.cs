namespace Phone;

/// <summary>The dog's short films, which pay when they are watched to the end, and his postcards between levels. There are no banners.</summary>
public sealed class Videos(Handset phone) : Service(phone)
{
    const string Watched = "OnRewardVideoCompletedCallback", Failed = "OnRewardVideoFailedCallback";

    static readonly string[] films = ["FilmFetch", "FilmTreasure", "FilmPicnic"];
    static readonly string[] postcards = ["PostcardBeach", "PostcardMeadow", "PostcardNight"];

    /// <summary>The constants that the game gets from afar, as a JSON object of texts. Only tests have any.</summary>
    public string RemoteConfig = "{}";

    bool IsReady => Trouble != Trouble.Absent && Handset.Sheet is null;

    internal override object Call(string method, object[] arguments)
    {
        switch (method)
        {
            case "getConfigConstant": return RemoteConfig;
            case "isRewardVideoReady" or "isInterstitialReady": return IsReady;
            case "isCovering": return Handset.Sheet is not null;
            case "isBannerReady" or "isNativeBannerReady" or "isInGameADready": return false;
            case "showRewardVideo": Play(); break;
            case "showInterstitialAD": Post(); break;
            case "start" or "useCNServer" or "showBottomADBannar" or "hiddenBottomADBannar" or "showNativeADBannar" or "hiddenNativeADBannar"
                or "showInGameAD" or "hiddenInGameAD" or "hiddenAllAds": break;
            default: throw Unknown(method);
        }
        return null;
    }

    void Play()
    {
        if (Trouble == Trouble.Fail)
        {
            Answer(Failed);
            return;
        }
        Handset.Show<VideoSheet>("PhoneVideo", isWatched => Answer(isWatched ? Watched : Failed)).Fill(Next(films, ref Handset.Choices.Films));
    }

    void Post()
    {
        if (Trouble != Trouble.Fail)
            Handset.Show<PictureSheet>("PhonePostcard", null).Fill(Next(postcards, ref Handset.Choices.Postcards));
    }

    /// <summary>They take turns, also from one day to the next.</summary>
    string Next(string[] all, ref int turn)
    {
        string next = all[(uint)turn % all.Length];
        turn = (turn + 1) % all.Length;
        Handset.Choices.Save();
        return next;
    }
}
