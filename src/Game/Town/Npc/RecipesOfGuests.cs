/// <summary>What the restaurant asks of the cookbook. Nothing has been learned yet.</summary>
[StandIn]
static class RecipesOfGuests
{
    extension(CookBookManager recipes)
    {
        internal List<CookBookVO> currentLearnedList => [];
        internal bool MakeCookbookOngoing => false;
        internal bool IsLearned(int id) => false;
        internal int GetRecipeByRandom() => 1;
    }

    extension(CookBookModel book)
    {
        internal List<CookBookVO> GetCookBookList() => [];
    }

    extension(CookBookVO recipe)
    {
        internal CookBookStatus Status => CookBookStatus.NONE;
    }
}
