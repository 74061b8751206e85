/// <summary>Atlases that code knows by name.</summary>
public static class AtlasPath
{
    public const string font_num_atlas = "font_num_atlas";
    public const string ui_imagine_iconatlas = "ui_imagine_iconatlas";
}
