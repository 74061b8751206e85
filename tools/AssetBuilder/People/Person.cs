namespace AssetBuilder.People;

enum Build { Straight, Slim, Broad, Round }
enum Skull { Oval, Heart, Square, Plump }
enum HairStyle { Short, Ponytail, Bob, Long, Bun, Buns, Bunches, Quiff, Tousled, Bald, Curls, Braid }
enum Hat { None, Ribbon, Toque, Helmet, Cap, Straw, Beret, Bowler, Captain, Kerchief, Beanie, Pillbox, Flower }
enum Outfit { Dress, Apron, Chef, Waistcoat, Jacket, Cardigan, Overalls, Stripes, Hoodie, Coat, Flowered }

/// <summary>What a person looks like, as a file in people/ says it: each word there is a field here.</summary>
sealed record Person
{
    public string Name;
    public string Skin = "#ffcba0";
    public Build Build;
    public Skull Skull;
    /// <summary>Of the body; the head keeps nearly its size.</summary>
    public double Height = 1;

    public HairStyle Style;
    public string Hair = "#54342a";
    public string Eyes = "#8a4a26";
    /// <summary>Null: as the skin.</summary>
    public string Lips;
    public double Brows = 2.8, Nose = 1;
    public bool Lashes, ButtonEyes, Freckles, Wrinkles, Beard, Moustache, Glasses, Earring;

    public Hat Hat;
    public string HatColour = Pen.Tomato;
    public Outfit Outfit;
    public string Top = Pen.Cream, Bottom = "#434a7e", Trim = Pen.Tomato, Shoes = "#8a4a2a";
    public bool Skirt, BareArms;

    /// <summary>The disc behind the head in lists.</summary>
    public string Disc = "#8fd8f0";
    /// <summary>What is held up in the determined portrait; null for a fist.</summary>
    public string Tool;
    /// <summary>Has portraits in all moods, not only the smiling one.</summary>
    public bool Speaks;
    /// <summary>Is also drawn finely enough to fill a screen.</summary>
    public bool Large;
}
