namespace Engine;

static partial class Presets
{
    /// <summary>A key is (time, value, ease) or (time, x, y, ease). s is the element's strength, by its offset.</summary>
    static readonly Dictionary<string, Preset> all = new()
    {
        ["pop-in"] = new(0.45f, (s, _) =>
        [
            Scale(
                new(0, 0.2f),
                new(0.42f, 1 + 0.16f * s, 1 + 0.12f * s, Ease.OutQuad),
                new(0.66f, 1 - 0.06f * s, 1 - 0.03f * s),
                new(0.85f, 1 + 0.02f * s),
                new(1, 1)),
            Alpha(new(0, 0), new(0.25f, 1, Ease.Linear)),
        ]),
        ["pop-out"] = new(0.28f, (s, _) =>
        [
            Scale(new(0, 1), new(0.35f, 1 + 0.1f * s), new(1, 0.2f, Ease.InQuad)),
            Alpha(new(0.6f, 1), new(1, 0, Ease.Linear)),
        ]),
        ["stamp"] = new(0.45f, (s, _) =>
        [
            Scale(
                new(0, 1 + 1.6f * s),
                new(0.45f, 1, Ease.InCubic),
                new(0.6f, 1 + 0.08f * s, 1 - 0.08f * s, Ease.OutQuad),
                new(0.8f, 1 - 0.03f * s, 1 + 0.03f * s),
                new(1, 1)),
            Alpha(new(0, 0), new(0.3f, 1, Ease.Linear)),
        ]),
        ["fall-in"] = new(0.7f, (s, by) =>
        [
            Offset(
                by,
                new(0, 1),
                new(0.5f, 0, Ease.InQuad),
                new(0.68f, 0.07f * s, Ease.OutQuad),
                new(0.84f, 0, Ease.InQuad)),
            Scale(
                new(0, 0.94f, 1.06f),
                new(0.5f, 0.94f, 1.06f),
                new(0.57f, 1 + 0.14f * s, 1 - 0.14f * s, Ease.OutQuad),
                new(0.7f, 1 - 0.04f * s, 1 + 0.05f * s),
                new(0.84f, 1),
                new(0.9f, 1 + 0.04f * s, 1 - 0.04f * s),
                new(1, 1)),
        ], By: new(0, 400)),
        ["slide-in"] = new(0.5f, (s, by) =>
        [
            Offset(by, new(0, 1), new(0.7f, -0.03f * s, Ease.OutCubic), new(1, 0)),
        ], By: new(-600, 0)),
        ["slide-out"] = new(0.4f, (s, by) =>
        [
            Offset(by, new(0, 0), new(0.25f, -0.03f * s), new(1, 1, Ease.InCubic)),
        ], By: new(-600, 0)),
        ["fly-up"] = new(0.9f, (s, by) =>
        [
            Offset(by, new(0, 0), new(1, 1, Ease.OutCubic)),
            Scale(new(0, 0.6f), new(0.2f, 1 + 0.15f * s, Ease.OutQuad), new(0.38f, 1)),
            Alpha(new(0, 0), new(0.1f, 1, Ease.Linear), new(0.65f, 1), new(1, 0, Ease.Linear)),
        ], By: new(0, 140)),
        ["fade-in"] = new(0.3f, (_, _) =>
        [
            Alpha(new(0, 0), new(1, 1)),
        ]),
        ["fade-out"] = new(0.3f, (_, _) =>
        [
            Alpha(new(0, 1), new(1, 0)),
        ]),
        ["vanish"] = new(0.3f, (s, _) =>
        [
            Scale(new(0, 1), new(0.36f, 1 + 0.2f * s, Ease.OutQuad), new(1, 0.1f, Ease.InQuad)),
            Turn(new(0, 0), new(1, 40 * s, Ease.InQuad)),
            Alpha(new(0.57f, 1), new(1, 0, Ease.Linear)),
        ]),
        ["press"] = new(0.24f, (s, _) =>
        [
            Scale(new(0, 1), new(0.25f, 1 - 0.07f * s, Ease.OutQuad), new(0.67f, 1 + 0.04f * s), new(1, 1)),
        ]),
        ["land"] = new(0.24f, (s, _) =>
        [
            Scale(
                new(0, 1),
                new(0.22f, 1 + 0.08f * s, 1 - 0.1f * s, Ease.OutQuad),
                new(0.58f, 1 - 0.04f * s, 1 + 0.05f * s),
                new(1, 1)),
        ]),
        ["count"] = new(1.8f, (s, _) =>
        [
            Scale([.. Ticks(0.82f, 0.06f * s, 18), new(0.9f, 1 + 0.3f * s, Ease.OutQuad), new(1, 1)]),
        ]),
        ["gleam"] = new(0.7f, (s, by) =>
        [
            Offset(by, new(0, -1), new(1, 1, Ease.Linear)),
            Alpha(new(0, 0), new(0.18f, 0.9f * s), new(0.78f, 0.9f * s), new(1, 0)),
        ], By: new(140, 0)),
        ["pulse"] = new(0.5f, (s, _) =>
        [
            Scale(new(0, 1), new(0.35f, 1 + 0.14f * s, Ease.OutQuad), new(0.75f, 1 - 0.02f * s), new(1, 1)),
        ]),
        ["beat"] = new(0.9f, (s, _) =>
        [
            Scale(
                new(0, 1),
                new(0.14f, 1 + 0.12f * s, Ease.OutQuad),
                new(0.3f, 1),
                new(0.42f, 1 + 0.08f * s, Ease.OutQuad),
                new(0.7f, 1),
                new(1, 1)),
        ]),
        ["wobble"] = new(0.8f, (s, _) =>
        [
            Scale(Swings(1, 0.2f * s, -0.2f * s, 6)),
        ]),
        ["shake"] = new(0.5f, (s, by) =>
        [
            Offset(by * s, Swings(0, 1, 1, 8)),
            Turn(Swings(0, -1.5f * s, -1.5f * s, 8)),
        ], By: new(9, 0)),
        ["cheer"] = new(0.9f, (s, _) =>
        [
            Scale(
                new(0, 1),
                new(0.15f, 1 - 0.06f * s),
                new(0.35f, 1 + 0.16f * s, Ease.OutQuad),
                new(0.75f, 1 + 0.14f * s),
                new(1, 1)),
            Turn(
                new(0.2f, 0),
                new(0.32f, 5 * s),
                new(0.44f, -5 * s),
                new(0.56f, 4 * s),
                new(0.68f, -3 * s),
                new(0.8f, 0)),
        ]),
        ["flash"] = new(0.45f, (s, _) =>
        [
            Alpha(new(0, 0), new(0.2f, 1, Ease.OutQuad), new(1, 0)),
            Scale(new(0, 0.8f), new(1, 1 + 0.25f * s, Ease.OutCubic)),
        ]),
        ["blink"] = new(0.6f, (s, _) =>
        [
            Alpha(new(0, 1), new(0.5f, Math.Max(0, 1 - 0.8f * s)), new(1, 1)),
        ]),
        ["flip"] = new(0.7f, (s, _) =>
        [
            Scale(
                new(0, 1),
                new(0.25f, 0, 1 + 0.06f * s, Ease.InSine),
                new(0.5f, -1, 1 + 0.08f * s, Ease.OutSine),
                new(0.75f, 0, 1 + 0.06f * s, Ease.InSine),
                new(1, 1, 1, Ease.OutSine)),
        ]),
        ["breathe"] = new(2.6f, (s, _) =>
        [
            Scale(new(0, 1), new(0.5f, 1 + 0.02f * s, 1 + 0.045f * s), new(1, 1)),
        ], Loops: true),
        ["swing"] = new(2.2f, (s, _) =>
        [
            Turn(new(0, 0), new(0.25f, 6 * s, Ease.OutSine), new(0.75f, -6 * s), new(1, 0, Ease.InSine)),
        ], Loops: true),
        ["hover"] = new(2.8f, (s, by) =>
        [
            Offset(by * s, new(0, 0), new(0.5f, 1), new(1, 0)),
        ], By: new(0, 9), Loops: true),
        ["spin"] = new(1.5f, (s, _) =>
        [
            Turn(new(0, 0), new(1, -360 * s, Ease.Linear)),
        ], Loops: true),
        ["twinkle"] = new(1.4f, (s, _) =>
        [
            Scale(new(0, 0), new(0.3f, s), new(0.6f, 0), new(1, 0)),
            Turn(new(0, -40), new(0.6f, 50, Ease.Linear)),
            Alpha(new(0, 0), new(0.25f, 1), new(0.6f, 0)),
        ], Loops: true),
    };
}
