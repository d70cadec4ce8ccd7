#pragma once

#include "engine/drawing/Graphic.h"
#include "engine/drawing/pictures/Pictures.h"

#include <random>
#include <string>
#include <vector>

// From the smallest to the greatest value that a particle may get.
struct FloatRange
{
    float Min = 0;
    float Max = 0;
};

// How one kind of particles looks and flies.
struct ParticleStyle
{
    std::string Picture = "glyphs/spark";
    // How many particles appear per second while it plays, and how many at once when it starts.
    float Rate = 0;
    int Burst = 0;
    // For how many seconds new particles appear; 0 means until it is stopped.
    float Duration = 0;
    // They appear in a rectangle of this size around this place.
    Vec2 ShapeSize;
    Vec2 ShapeOffset;
    // How far each particle has already flown when it appears. For particles that come from the edge of something
    // round.
    float StartDistance = 0;
    FloatRange Life{0.5f, 1};
    FloatRange Speed{100, 300};
    // Degrees, counter-clockwise from the right.
    FloatRange Direction{0, 360};
    // Canvas units per second squared; negative values pull down.
    float Gravity = 0;
    FloatRange Size{24, 48};
    // The size at the end of a particle's life, relative to its start.
    float EndScale = 0;
    // Degrees a second.
    FloatRange Spin{0, 0};
    // The parts of its life, 0 to 1, during which a particle fades in and out.
    float FadeIn = 0.1f;
    float FadeOut = 0.4f;
};

// Sparks, bubbles and other small things that live for a moment. The same seed gives the same flight.
class ParticleView : public Graphic
{
public:
    explicit ParticleView(ParticleStyle style = {}, uint32_t seed = 1) : _style(std::move(style)), _random(seed) {}

    const ParticleStyle& Style() const { return _style; }
    void SetStyle(ParticleStyle style) { _style = std::move(style); }
    void SetSeed(uint32_t seed) { _random.seed(seed); }

    // On a hidden node it begins when the node is shown.
    void Play();
    // No new particles appear, but existing ones finish their flight.
    void Stop() { _isPlaying = false; }
    void Clear();
    void Emit(int count);
    bool IsAlive() const { return _isPlaying || !_particles.empty(); }
    size_t Count() const { return _particles.size(); }

    void OnUpdate(float seconds) override;
    void Draw(Canvas& canvas) override;

private:
    struct Particle
    {
        Vec2 Place;
        Vec2 Speed;
        float Age;
        float Life;
        float Size;
        float Angle;
        float Spin;
    };

    float Pick(FloatRange range);

    ParticleStyle _style;
    // This generator gives the same numbers everywhere. The standard distributions do not, so Pick replaces them.
    std::minstd_rand _random;
    Service<Pictures> _pictures;
    std::vector<Particle> _particles;
    float _played = 0;
    float _due = 0;
    bool _isPlaying = false;
};
