/// <summary>Somebody from the restaurant who presents an offer: a gesture first, and then they wait.</summary>
public sealed class OfferHost : Component
{
    public string show = "show_shuangshou", idle = "idle_shuangshou";

    Tween gesture;

    public void Greet()
    {
        var moves = GameObject.GetComponentInChildren<Animation>(true);
        gesture?.Kill();
        gesture = this.PlayClip(moves, show, () => moves.Play(idle));
    }
}
