/// <summary>Scripts that exist once and live on a scene object of a fixed name.</summary>
static class Service
{
    /// <summary>The one there is; made anew when there is none yet or its object went with a scene.</summary>
    public static T Get<T>(ref T instance, string home, bool stays = false) where T : Script, new()
    {
        if (instance != null)
            return instance;
        var o = SceneObject.Find(home);
        if (o == null)
            o = new SceneObject(home) { Stays = stays };
        return instance = o.Add<T>();
    }
}
