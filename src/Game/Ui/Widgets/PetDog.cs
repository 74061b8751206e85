/// <summary>Jumps for joy when it is stroked, and sits down again.</summary>
public sealed class PetDog : Component, IPointerClick
{
    public GameObject Hearts;

    public void OnPointerClick(PointerEvent e)
    {
        var puppet = GetComponent<Puppet>();
        puppet.SetAnimation(0, "happy", true);
        puppet.AddAnimation(0, "idle", true, 0.8f);
        Hearts.SetActive(false);
        Hearts.SetActive(true);
    }
}
