using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using MobrixBase.AssetLoad;

/// <summary>
/// Object pools that survive scene changes. By key: callers return objects and take them out again.
/// By template: the copies are its siblings, and a hidden copy counts as free.
/// </summary>
public sealed class ScenodePoolContain : Script
{
    /// <summary>In pixels. A position that went through a scaled parent comes back with rounding errors.</summary>
    const float SamePlace = 0.01f;

    static ScenodePoolContain m_scenodePoolContain;

    readonly Dictionary<string, List<SceneObject>> m_dicGOPool = [];
    readonly ConditionalWeakTable<SceneObject, IList> m_dicPool = [];

    public static ScenodePoolContain GetInstance() => SingletonScript.Get(ref m_scenodePoolContain, "ScenodePoolContain", true);

    /// <summary>
    /// With <paramref name="bFind"/> the first object returned, as it was left. Else, or when there is none, a copy of the loaded one.
    /// </summary>
    public SceneObject GetScenode(int type, [ContentName("asset")] string key, bool bFind)
    {
        var idle = bFind ? TakeIdle(key) : null;
        if (idle != null)
            return idle;
        var asset = AssetUtil.GetAsset(type, key);
        if (asset is SceneObject template)
            return template.Copy();
        Log.Error(asset == null ? $"obj[{key}] == null" : $"pGetObj[{key}] == null");
        return null;
    }

    /// <summary>The same with the template at hand.</summary>
    public SceneObject GetScenode(string key, SceneObject obj, bool bFind)
    {
        var idle = bFind ? TakeIdle(key) : null;
        if (idle != null)
            return idle;
        if (obj != null)
            return obj.Copy();
        Log.Error($"pGetObj[{key}] == null");
        return null;
    }

    public void ReturnScenode(string key, SceneObject go, bool isHide)
    {
        if (go == null)
            return;
        var place = go.LocalPosition;
        go.SetParent(Object, false);
        go.LocalPosition = place;
        if (isHide)
            go.Active = false;
        if (!m_dicGOPool.TryGetValue(key, out var idle))
            m_dicGOPool.Add(key, idle = []);
        idle.Add(go);
    }

    public void DestroyScenode(string key)
    {
        if (m_dicGOPool.Remove(key, out var idle))
            idle.ForEach(go => go.Destroy());
    }

    /// <summary>
    /// A copy of the template at that place in the world, above its siblings. With <paramref name="bReturnSamePos"/> one that is shown
    /// at that position is reused. A template must always be asked for with the same component type.
    /// </summary>
    public T CreatePoolObject<T>(SceneObject objPre, Vector3 vPos, List<T> listPrePool = null,
        bool bReturnSamePos = false) where T : Component, new()
    {
        var pool = listPrePool ?? (List<T>)m_dicPool.GetValue(objPre, _ => new List<T>());
        // A caller's list may outlive the scene of its copies.
        pool.RemoveAll(copy => copy == null);
        var used = pool.Find(copy => !copy.Object.Active || (bReturnSamePos && Vector3.Distance(copy.Object.Position, vPos) < SamePlace));
        var isAlreadyPlaced = used != null && used.Object.Active;
        if (used == null)
        {
            var copied = objPre.Copy(objPre.Parent);
            copied.Name = $"{objPre.Name}{pool.Count}";
            copied.LocalRotation = Quaternion.Identity;
            pool.Add(used = copied.GetOrAdd<T>());
        }
        var pooled = used.Object;
        pooled.LocalScale = objPre.LocalScale;
        if (isAlreadyPlaced)
            return used;
        pooled.Position = vPos;
        pooled.Active = true;
        pooled.MoveLast();
        return used;
    }

    /// <summary>All copies of the template, shown and hidden; null when none was made.</summary>
    public List<T> GetList<T>(SceneObject objPre) where T : Component => m_dicPool.TryGetValue(objPre, out var pool) ? (List<T>)pool : null;

    /// <summary>Hides all copies of the template, which makes them free.</summary>
    public void ClearList(SceneObject objPre)
    {
        if (!m_dicPool.TryGetValue(objPre, out var pool))
            return;
        foreach (Component copy in pool)
            if (copy != null)
                copy.Object.Active = false;
    }

    SceneObject TakeIdle(string key)
    {
        if (!m_dicGOPool.TryGetValue(key, out var idle))
            return null;
        idle.RemoveAll(go => go == null);
        if (idle.Count == 0)
            return null;
        var first = idle[0];
        idle.RemoveAt(0);
        return first;
    }
}
