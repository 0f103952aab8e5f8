/*
 * Gives the shared table view its eight-ball parts: the look of the table, the ground, the balls,
 * the cue and the cue ball, each with the script that this game uses for it.
 */
using System.Numerics;

namespace Billiards;

public class EB_3D_Table : TableView
{
    static readonly Vector3 m_ptBPBegin = new(-1.1145f, -0.141f, 0.495f), m_ptBPCornerBegin = new(-1.1551f, -0.141f, 0.495f);
    static readonly Vector3 m_ptBPCornerEnd = new(-1.2046f, -0.141f, 0.4455f), m_ptBPEnd = new(-1.2046f, -0.141f, -0.5891f);

    protected override TableLook Look { get; } =
        new("8ball_2D_Table", "VKT_Light", "BallAim_vkt", new(m_ptBPBegin, m_ptBPCornerBegin, m_ptBPCornerEnd, m_ptBPEnd));

    /// <summary>The floor lies centred under the camera, which looks a little above the table to leave room for the players.</summary>
    protected override void AddGround()
    {
        var ground = TableLook.Make("8ball_2D_Ground", "Ground_2D", Object);
        // Only x and z are replaced; the height stays as the template brought it.
        ground.Position = new(-0.02f, ground.Position.Y, 0.111f);
    }

    /// <summary>
    /// The template's number has two digits, the object's name has not: ball 3 is made from
    /// 8ball_3d_ball03 and named ball_3.
    /// </summary>
    protected override BallView AddBall(int id, SceneObject balls) =>
        TableLook.Make($"8ball_3d_ball{id:D2}", $"ball_{id}", balls).Add<EB_3D_CommBall>();

    protected override CueStick AddStick(SceneObject node) => node.Add<EB_3D_Stick>();

    protected override CueBallView AddCueBall(SceneObject ball) => ball.Add<EB_3D_WhiteBall>();
}
