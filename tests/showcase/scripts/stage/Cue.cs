/*
 * Simulates the balls in the X-Z plane. OnCreate keeps the positions laid out in the scene, Break
 * puts the balls back there and gives ball 0 its speed, and OnFrame calls Move, which in turn
 * calls Collide. The arrays rack and velocities share their index with Balls.Children, so the
 * number and order of the children must stay as they were in OnCreate.
 */
using System.Numerics;

namespace Showcase;

/// <summary>Breaks the rack and lets the balls roll, with just enough physics to see them turn. There are no pockets.</summary>
public sealed class Cue : Script
{
    const float Radius = 0.0335f, Drag = 0.6f, BreakSpeed = 4.5f, Rebound = 0.85f, PathStep = 0.02f;
    const int StepsInFrame = 8;

    static readonly Vector3 reach = new(1.038f - Radius, 1, 0.519f - Radius);

    public SceneObject Balls;
    public Polyline Path;

    Vector3[] rack, velocities;

    public void Break()
    {
        foreach (var (i, ball) in Balls.Children.Index())
        {
            ball.LocalPosition = rack[i];
            velocities[i] = Vector3.Zero;
        }
        // The extra 0.012 in Z turns the shot a little off the line from ball 0 to ball 1.
        // Normalizing afterwards keeps the speed at exactly BreakSpeed.
        velocities[0] = Vector3.Normalize(rack[1] - rack[0] + new Vector3(0, 0, 0.012f)) * BreakSpeed;
        Path.Points = [rack[0]];
    }

    protected override void OnCreate()
    {
        rack = [.. Balls.Children.Select(ball => ball.LocalPosition)];
        velocities = new Vector3[rack.Length];
    }

    protected override void OnFrame()
    {
        // Small steps keep a fast ball from passing through another: at 60 frames a second, 4.5 a
        // second is 0.075 a frame, more than a ball's width of 0.067, but only about 0.009 a step.
        for (var step = 0; step < StepsInFrame; step++)
            for (var ball = 0; ball < rack.Length; ball++)
                Move(ball, Time.Delta / StepsInFrame);
    }

    void Move(int index, float seconds)
    {
        var ball = Balls.Children[index];
        var free = ball.LocalPosition + velocities[index] * seconds;
        var place = Vector3.Clamp(free, -reach, reach);
        // An axis that Clamp changed has met the edge, so its speed turns round and keeps 85
        // percent. Drag slows both axes.
        velocities[index] *= new Vector3(place.X == free.X ? 1 : -Rebound, 0, place.Z == free.Z ? 1 : -Rebound) * (1 - Drag * seconds);
        ball.GetBelow<RollingBall>().Roll(place - ball.LocalPosition);
        ball.LocalPosition = place;
        // Looking only at lower indexes tests each pair once a step.
        for (var other = 0; other < index; other++)
            Collide(index, other);
        if (index == 0 && Path.Points.Count > 0 && Vector3.Distance(place, Path.Points[^1]) > PathStep)
            Path.Points.Add(place);
    }

    void Collide(int first, int second)
    {
        var between = Balls.Children[second].LocalPosition - Balls.Children[first].LocalPosition;
        if (between.Length() >= 2 * Radius)
            return;
        var normal = Directions.Unit(between);
        // Balls of equal mass swap the part of their speed along the line between them. Max leaves
        // alone a pair that overlaps but is already parting, which would otherwise be pulled
        // together again.
        var impulse = normal * Math.Max(0, Vector3.Dot(velocities[first] - velocities[second], normal));
        velocities[first] -= impulse;
        velocities[second] += impulse;
    }
}
