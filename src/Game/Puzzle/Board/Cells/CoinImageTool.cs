/// <summary>The pictures of a coin that turns over, and of one that spins.</summary>
public sealed class CoinImageTool : Component
{
    [Optional] public List<Sprite> FlipUpList = [];
    [Optional] public List<Sprite> FlipDownList = [];
    [Optional] public List<Sprite> FlipCircleList = [];
}
