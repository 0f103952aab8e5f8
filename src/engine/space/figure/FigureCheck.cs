namespace Engine;

/// <summary>Finds joints and colours that a layout names and its figures lack, which would go unnoticed at run time.</summary>
public static class FigureCheck
{
    /// <summary>Throws a <see cref="ContentException"/> at the first unknown joint or colour.</summary>
    public static void Run(SceneObject root, Node layout)
    {
        foreach (var player in root.GetAllBelow<PosePlayer>(hiddenToo: true))
            foreach (var track in player.AllClips.Where(clip => clip != null).SelectMany(clip => clip.JointTracks))
                CheckJoint(player.Object, track);
        foreach (var figure in root.GetAllBelow<Figure>(hiddenToo: true))
        {
            try { figure.Data?.ColorsWith(figure.Palette); }
            catch (FormatException e) { throw (WithPalette(layout, figure.Palette) ?? layout).Error(e.Message); }
        }
    }

    static void CheckJoint(SceneObject player, JointTrack track)
    {
        if (track.Source == null || JointBinding.FigureOf(player, track) is not { Data: { } data } || track.JointsOf(data).Any())
            return;
        var known = string.Join(", ", data.Joints.Select(joint => joint.Name));
        throw track.Source.Error($"figure '{data.Name}' has no joint '{track.Joint}'; it has {known}");
    }

    static Node WithPalette(Node node, string palette) =>
        node["palette"] == palette
            ? node
            : node.Children.Select(child => WithPalette(child, palette)).FirstOrDefault(found => found != null);
}
