/*
 * Builds a ranking from pooled rows. The template's object is the key to its pool, so Add, FadeIn
 * and Clear must be given the same template to work on the same rows. Clear comes before a list is
 * built anew, and FadeIn after its first rows were added.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Rows of a ranking, copied from one hidden template and laid below each other.</summary>
static class RankRows
{
    public const float Height = 82;
    public const int Batch = 5;

    const string FadeId = "RankAni";
    const float FadeSeconds = 0.2f, FadeInterval = 0.1f;

    public static Vokr_RankItem Add(Vokr_RankItem template, int index, RankData data)
    {
        var row = Pool.CreatePoolObject<Vokr_RankItem>(template.Object, template.Object.Position);
        row.Object.Name = $"{index}";
        // A reused row can still be half transparent from a fade that Clear stopped.
        row.Object.Get<CanvasGroup>().Alpha = 1;
        PutAt(template, index, row);
        row.SetInfo(data);
        return row;
    }

    public static void PutAt(Vokr_RankItem template, int index, Vokr_RankItem row)
    {
        // Row 3 lies 246 units below the template.
        row.Object.LocalPosition = template.Object.LocalPosition - new Vector3(0, Height * index, 0);
        row.Object.MoveLast();
        Show(true, row);
    }

    public static void Clear(Vokr_RankItem template)
    {
        // The fade is stopped first, or it would go on changing rows that are already back in the
        // pool.
        Tween.Stop(FadeId);
        Pool.ClearList(template.Object);
    }

    /// <summary>Fades in the first rows one after the other.</summary>
    public static void FadeIn(Vokr_RankItem template)
    {
        var rows = Pool.GetList<Vokr_RankItem>(template.Object) ?? [];
        var fade = new Sequence(template.Object);
        foreach (var (place, row) in rows.Where(row => row.Object.Active).Take(Batch).Index())
        {
            var group = row.Object.Get<CanvasGroup>();
            group.Alpha = 0;
            // Row 0 starts at once and row 4 after 0.4 seconds, so the whole fade takes 0.6
            // seconds. Later rows keep their full alpha.
            fade.At(FadeInterval * place, Tween.Alpha(group, 1, FadeSeconds));
        }
        fade.Named(FadeId);
    }
}
