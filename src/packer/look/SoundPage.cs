/*
 * Paints a PNG contact sheet of sounds, grouped by the file that declares them. Draw renders all
 * sounds in parallel first, because the groups' sizes decide the page height before the bitmap can
 * be made. It then walks the groups with a running y, writes a heading for each, and gives every
 * sound a rectangle that One fills with waveform and figures. Write puts down all text.
 */
using Packer.Sound;
using SkiaSharp;

namespace Packer;

/// <summary>All sounds of a folder on one page: waveform, length, loudness and peak.</summary>
static class SoundPage
{
    const int Width = 1280, Columns = 5, RowHeight = 64, HeadHeight = 34, Margin = 16;

    sealed record Row(string List, Source Source, Wave Wave);

    public static byte[] Draw(IEnumerable<Source> sounds)
    {
        // AsOrdered keeps the input order although rendering runs in parallel, so cells stay in
        // the order of the sources.
        var rows = sounds.AsParallel().AsOrdered()
            .Select(s => new Row(Path.GetFileNameWithoutExtension(s.Node.File), s, Score.Render(s.Node))).ToArray();
        var lists = rows.GroupBy(row => row.List).ToArray();
        // Adding Columns - 1 before the integer division rounds up: 7 sounds give 11 / 5 = 2
        // lines, so 34 + 2 * 64 = 162 pixels. The step of y after each group must use the same
        // sum.
        var height = lists.Sum(list => HeadHeight + (list.Count() + Columns - 1) / Columns * RowHeight);
        using var page = Skia.Bitmap(Width, height + Margin);
        using var canvas = new SKCanvas(page);
        canvas.Clear(new SKColor(0x2A, 0x24, 0x3C));
        var y = 0f;
        foreach (var list in lists)
        {
            Write(canvas, list.Key, Margin, y + 25, 17, new SKColor(0xFF, 0xD0, 0x4A));
            y += HeadHeight;
            var i = 0;
            foreach (var row in list)
            {
                One(canvas, row, SKRect.Create(Margin + i % Columns * 250, y + i / Columns * RowHeight, 238, RowHeight - 6));
                i++;
            }
            y += (i + Columns - 1) / Columns * RowHeight;
        }
        return Skia.Png(page);
    }

    static void One(SKCanvas canvas, Row row, SKRect at)
    {
        var wave = row.Wave;
        // Samples of the channels are interleaved, so the index modulo the channel count picks one
        // channel.
        var channels = Enumerable.Range(0, wave.Channels)
            .Select(c => wave.Samples.Where((_, i) => i % wave.Channels == c).ToArray()).ToArray();
        var loops = row.Source.Node.Bool("loop");
        using var ground = new SKPaint { Color = new SKColor(0x3C, 0x34, 0x56) };
        canvas.DrawRect(at, ground);
        using var line = new SKPaint { Color = loops ? new SKColor(0x6A, 0xE0, 0xA0) : new SKColor(0x7A, 0xB8, 0xFF) };
        float middle = at.Top + 36, half = 20;
        for (var x = 0; x < at.Width; x++)
        {
            // Each pixel column shows the peak of its own slice of the first channel. With fewer
            // samples than pixels a slice could be empty, so it takes at least one sample.
            var from = (int)(channels[0].Length * (x / at.Width));
            var to = Math.Max(from + 1, (int)(channels[0].Length * ((x + 1) / at.Width)));
            var top = channels[0].AsSpan(from..Math.Min(to, channels[0].Length)).ToArray().DefaultIfEmpty().Max(Math.Abs);
            canvas.DrawRect(at.Left + x, middle - top * half, 1, Math.Max(1, top * half * 2), line);
        }
        Write(canvas, row.Source.Name, at.Left + 5, at.Top + 14, 12, SKColors.White);
        var loudness = Loudness.Of(channels, isMusic: loops && row.Source.Node["tempo"] != null);
        var facts = $"{channels[0].Length / (float)wave.Rate:0.00} s  {loudness:0} dB  {wave.Samples.Max(Math.Abs):0.00}";
        Write(canvas, facts, at.Right - 5, at.Top + 14, 10, new SKColor(0xC0, 0xB4, 0xE0), SKTextAlign.Right);
    }

    static void Write(SKCanvas canvas, string text, float x, float y, float size, SKColor color, SKTextAlign align = SKTextAlign.Left)
    {
        using var ink = new SKPaint { Color = color, IsAntialias = true };
        using var font = Art.Typeface.Plain(size);
        canvas.DrawText(text, x, y, align, font, ink);
    }
}
