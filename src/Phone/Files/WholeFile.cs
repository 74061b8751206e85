namespace Phone;

/// <summary>A small JSON file beside the save that is there whole, old or new, whenever the game is killed.</summary>
static class WholeFile
{
    /// <summary>Null when there is none. One that can't be read is put aside: the next write would cover it.</summary>
    public static T Read<T>(string name) where T : class
    {
        string path = DataFolder.File(name);
        try
        {
            try
            {
                return File.Exists(path) ? Json.Read<T>(File.ReadAllText(path)) : null;
            }
            catch (Newtonsoft.Json.JsonException fault)
            {
                Logger.Warning($"[Phone] {name} is damaged and is put aside: {fault.Message}");
                File.Move(path, path + ".damaged", true);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Logger.Warning($"[Phone] {name} can't be read: {fault.Message}");
        }
        return null;
    }

    /// <returns>Whether it is on disk.</returns>
    public static bool Write(string name, object content)
    {
        try
        {
            string path = DataFolder.File(name), fresh = path + ".new";
            using (var file = File.Create(fresh))
            {
                file.Write(System.Text.Encoding.UTF8.GetBytes(Json.Write(content, true)));
                file.Flush(true);
            }
            File.Move(fresh, path, true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Logger.Warning($"[Phone] {name} can't be written: {fault.Message}");
            return false;
        }
    }
}
