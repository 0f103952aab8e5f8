using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using MobrixBase.AssetLoad;

/// <summary>
/// Object pools that survive scene changes. Some are found by a key: callers return objects and take them out again. Others are found
/// by a template: the copies are its siblings, and a hidden copy is free for reuse.
/// </summary>
public sealed class ScenodePoolContain : Script
{
    /// <summary>The distance, in pixels, up to which two positions count as the same. Scaled parents cause rounding errors.</summary>
    const float SamePlace = 0.01f;

    static ScenodePoolContain m_scenodePoolContain;

    readonly Dictionary<string, List<SceneObject>> m_dicGOPool = [];
    readonly ConditionalWeakTable<SceneObject, IList> m_dicPool = [];

    public static ScenodePoolContain GetInstance() => SingletonScript.Get(ref m_scenodePoolContain, "ScenodePoolContain", true);

    /// <summary>
    /// An object from the pool, in the state in which it was returned. Without <paramref name="bFind"/>, or when the pool is empty, a
    /// new copy of the loaded template.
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

    /// <summary>An object from the pool, or a new copy of the given template.</summary>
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
    /// A copy of the template at that place in the world, drawn above its siblings. With <paramref name="bReturnSamePos"/> a copy
    /// that is already shown at that position is used again. A template must always be requested with the same component type.
    /// </summary>
    public T CreatePoolObject<T>(SceneObject objPre, Vector3 vPos, List<T> listPrePool = null,
        bool bReturnSamePos = false) where T : Component, new()
    {
        var pool = listPrePool ?? (List<T>)m_dicPool.GetValue(objPre, _ => new List<T>());
        // The caller's list may still contain copies that were destroyed with an earlier scene.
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
