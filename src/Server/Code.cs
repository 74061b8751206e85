namespace Backend;

/// <summary>The results that a reply can name. The game reacts to the number alone.</summary>
enum Code
{
    Success = 200,
    NotFound = 404,
    BadRequest = 601,
    NoSuchActivity = 602,
    ImpossibleCount = 607,
    GameTooOld = 608,
    SessionOver = 611,
    NoSession = 612,
    BadSession = 613,
    NoSuchAccount = 617,
    AccountNotBound = 618,
    ArchiveTooLarge = 631,
    Conflict = 632,
    RecordsMissing = 633,
    BadRecord = 634,
    BadName = 661,
    PhraseTooShort = 662,
    NameTaken = 663,
    WrongPhrase = 664,
    TooManyTries = 665,
}
