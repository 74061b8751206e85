/// <summary>The extra rule of a board. The number is also the reason under which its items are booked.</summary>
public enum GamePlayType
{
    None = 0,
    /// <summary>Items in single letters; the board is won once they are collected.</summary>
    GPT_ELEMENT_LETTER = 1,
    /// <summary>A word that stays hidden until enough others are found, with an item on every letter.</summary>
    GPT_ELEMENT_WORD = 2,
    /// <summary>A reward for a full combo.</summary>
    GPT_COMBO_NORMAL = 3,
    /// <summary>The combo opens a box, whose coins lie down on a word.</summary>
    GPT_COMBO_WORD = 4,
    /// <summary>The combo turns a letter of the wheel to gold.</summary>
    GPT_COMBO_LETTER = 5,
    /// <summary>Letters that walk into place when their trigger word is found.</summary>
    GPT_MOVE = 6,
    GPT_MULTI_LEVEL_CUBE = 7,
    GPT_MULTI_LEVEL_Tile = 8,
    GPT_MULTI_LEVEL_Fan = 9,
    /// <summary>Letters that turn into place when their trigger word is found.</summary>
    GPT_ROTATE = 10,
    GPT_CHALLENGE_COLLECTION = 11,
    GPT_CHALLENGE_COOKBOOK = 12,
    GPT_CHALLENGE_JUMP_COOKBOOK = 13,
}
