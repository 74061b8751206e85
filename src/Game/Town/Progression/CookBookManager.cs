/// <summary>Makes recipes and shows them.</summary>
[StandIn]
public sealed class CookBookManager : QTK.Singleton<CookBookManager>
{
    /// <summary>The dishes that the menu board shows in turn.</summary>
    public readonly List<CookBookVO> displayList = [];

    CookBookManager() { }

    public bool ViewJumping;
    public void CheckCookBookCollectComplete() { }
    public bool IsHaveCompleteCookBook() => false;
    public bool HasCookbookCanMake() => false;

    public void CookBookFunctionOpen() { }
    public bool IsCookBookActive(int cookBookId) => false;
}
