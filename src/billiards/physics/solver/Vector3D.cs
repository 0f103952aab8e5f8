#nullable enable
using System.Numerics;

namespace Billiards.Solver;

/// <summary>A vector in double precision: contacts are found to far less than a float's step.</summary>
readonly record struct Vector3D(double X, double Y, double Z)
{
    public static Vector3D Up => new(0, 1, 0);

    public double LengthSquared => Dot(this);
    public double Length => Math.Sqrt(LengthSquared);
    public bool IsZero => X == 0 && Y == 0 && Z == 0;

    /// <summary>Its part in the table's plane.</summary>
    public Vector3D Level => new(X, 0, Z);

    public double Dot(Vector3D other) => X * other.X + Y * other.Y + Z * other.Z;

    public Vector3D Cross(Vector3D other) => new(Y * other.Z - Z * other.Y, Z * other.X - X * other.Z, X * other.Y - Y * other.X);

    public Vector3D Unit(Vector3D fallback) => Length is var length and > 0 ? this * (1 / length) : fallback;

    /// <summary>The vector shortened by this length; zero when it is not longer than that.</summary>
    public Vector3D Shortened(double by) => Length is var length && length > by ? this * (1 - by / length) : default;

    public Vector3D AtMost(double length) => LengthSquared > length * length ? this * (length / Length) : this;

    public static Vector3D operator +(Vector3D a, Vector3D b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Vector3D operator -(Vector3D a, Vector3D b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Vector3D operator -(Vector3D a) => new(-a.X, -a.Y, -a.Z);
    public static Vector3D operator *(Vector3D a, double factor) => new(a.X * factor, a.Y * factor, a.Z * factor);
    public static implicit operator Vector3D(Vector3 a) => new(a.X, a.Y, a.Z);
    public static explicit operator Vector3(Vector3D a) => new((float)a.X, (float)a.Y, (float)a.Z);
}
