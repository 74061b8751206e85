/*
 * Grades a level's difficulty; Hard lengthens the combo that Rule asks for, within its cap.
 */
namespace LevelMaker;

enum Mood { Kind, Easy, Hard }
