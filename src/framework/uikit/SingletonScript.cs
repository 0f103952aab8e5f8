/// <summary>Scripts that exist once and live on a scene object of a fixed name.</summary>
static class SingletonScript
{
    /// <summary>Returns the instance, creating it first if there is none or its scene has ended.</summary>
    public static T Get<T>(ref T instance, string objectName, bool stays = false) where T : Script, new()
    {
        if (instance != null)
            return instance;
        var owner = SceneObject.Find(objectName);
        if (owner == null)
            owner = new SceneObject(objectName) { Stays = stays };
        return instance = owner.Add<T>();
    }
}
