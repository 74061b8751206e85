using QTK;

/// <summary>The album of photographs. Closed for now.</summary>
public class AlbumCollectionModel : BaseModel;
