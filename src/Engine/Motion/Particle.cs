/*
 * Holds what one particle carries; its Age over Life picks the step in ParticleOverLife.
 */
using System.Numerics;

namespace Engine;

struct Particle
{
    internal Vector2 Position;
    internal Vector2 Velocity;
    internal float Age;
    internal float Life;
    internal float Size;
    internal float Turn;
    internal float Spin;
    internal Color Color;
    internal int Picture;
}
