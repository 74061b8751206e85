/// <summary>One kind of ice cream in a customer's bubble.</summary>
public sealed class DiningCarOrderRow : Component
{
    public Image ItemIconImg;
    public Text ItemLab;
    public GameObject CompleteImg;
    public ParticleSystem Sparks;

    public void Show(int missing)
    {
        ItemLab.Value = $"x{missing}";
        ItemLab.GameObject.SetActive(missing > 0);
        CompleteImg.SetActive(missing == 0);
    }
}
