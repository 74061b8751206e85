/// <summary>Somebody from the restaurant who presents an offer: a gesture first, and then they wait.</summary>
public sealed class OfferHost : Component
{
    public AnimationClip show;

    Tween gesture;

    public void Greet()
    {
        var moves = GameObject.GetComponentInChildren<Animation>(true);
        if (!moves.Has(show.Name))
            moves.AddClip(show);
        gesture?.Kill();
        gesture = this.PlayClip(moves, show.Name, () => moves.Play());
    }
}
