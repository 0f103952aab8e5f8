/*
 * Shows one page of sprites at a time, with the whole sheet they come from beside them. OnCreate
 * has the resources fetched before the first Show, which looks the sprites up by name in
 * UISpriteFrame. Turn moves the index shown and draws again.
 */
using System.Numerics;
using ProjectBase.Common.Global;
using Slot_Base;

namespace Showcase;

/// <summary>Sheets that the host leaves, and their sprites: those that lie turned in the sheet stand upright here.</summary>
public sealed class SheetWall : Script
{
    public sealed class Page : FieldGroup
    {
        public string Title;
        public string[] Sprites;
    }

    static readonly Vector2 room = new(500, 176);

    public List<Page> Sheets = [];
    public RawImage Sheet;
    public Text Title;
    public List<Image> Pictures;
    public List<Text> Notes;

    int shown;

    protected override void OnCreate()
    {
        Slot_Base_UseCocos.GetCocosRes(Screen.IsPortrait ? 1 : 0);
        Show();
    }

    void Turn(int by)
    {
        // Adding the count keeps the result from going negative: with 5 sheets, one back from 0
        // gives 4. Sheets must not be empty, and by must not go below minus the count.
        shown = (shown + by + Sheets.Count) % Sheets.Count;
        Show();
    }

    void Show()
    {
        var page = Sheets[shown];
        Title.Text = page.Title;
        for (var i = 0; i < Pictures.Count; i++)
        {
            // Pictures left over are hidden along with their parent.
            var isUsed = i < page.Sprites.Length;
            Pictures[i].Object.Parent.Active = isUsed;
            if (!isUsed)
                continue;
            UISpriteFrame.SetSprite(page.Sprites[i], Pictures[i], true);
            var size = Pictures[i].Object.Size;
            // Only shrinks: a sprite of 156 by 100 gets scale 0.5, one of 60 by 40 stays at 1. The
            // size is read after SetSprite.
            Pictures[i].Object.LocalScale = new Vector3(Math.Min(1, 78 / Math.Max(size.X, size.Y)));
            Notes[i].Text = UISpriteFrame.GetSpriteRotate(page.Sprites[i]) ? "turned" : "";
        }
        // The first sprite stands for the whole sheet, so a page needs at least one. If it is not
        // found, the texture is cleared and the size stays.
        Sheet.Texture = UISpriteFrame.GetSprite(page.Sprites[0])?.Texture;
        if (Sheet.Texture == null)
            return;
        var whole = new Vector2(Sheet.Texture.Width, Sheet.Texture.Height);
        // The smaller ratio fits both sides: 1000 by 1000 becomes 176 by 176.
        Sheet.Object.Size = whole * Math.Min(room.X / whole.X, room.Y / whole.Y);
    }
}
