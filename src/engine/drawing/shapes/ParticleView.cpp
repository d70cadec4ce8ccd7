#include "engine/drawing/shapes/ParticleView.h"

#include "engine/drawing/Canvas.h"

void ParticleView::Play()
{
    _isPlaying = true;
    _played = 0;
    // Half a particle ahead, so that the first one does not keep waiting.
    _due = 0.5f + float(_style.Burst);
}

void ParticleView::Clear()
{
    _particles.clear();
    GetNode().MarkChanged();
}

float ParticleView::Pick(FloatRange range)
{
    const float part =
        float(_random() - std::minstd_rand::min()) / float(std::minstd_rand::max() - std::minstd_rand::min());
    return Lerp(range.Min, range.Max, part);
}

void ParticleView::Emit(int count)
{
    for (int i = 0; i < count; ++i)
    {
        // Set one after another: the same seed gives the same flight only if random values are drawn in the same order.
        Particle particle{};
        particle.Place.X = _style.ShapeOffset.X + _style.ShapeSize.X * Pick({-0.5f, 0.5f});
        particle.Place.Y = _style.ShapeOffset.Y + _style.ShapeSize.Y * Pick({-0.5f, 0.5f});
        const float direction = Pick(_style.Direction) * 3.14159265f / 180;
        const Vec2 heading{std::cos(direction), std::sin(direction)};
        particle.Place = particle.Place + heading * _style.StartDistance;
        particle.Speed = heading * Pick(_style.Speed);
        particle.Life = std::max(0.01f, Pick(_style.Life));
        particle.Size = Pick(_style.Size);
        particle.Angle = _style.Spin.Min == _style.Spin.Max ? 0 : Pick({0, 360});
        particle.Spin = Pick(_style.Spin);
        _particles.push_back(particle);
    }
}

void ParticleView::OnUpdate(float seconds)
{
    if (!IsAlive())
        return;
    for (Particle& particle : _particles)
    {
        particle.Age += seconds;
        particle.Speed.Y += _style.Gravity * seconds;
        particle.Place += particle.Speed * seconds;
        particle.Angle += particle.Spin * seconds;
    }
    std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Life; });
    if (_isPlaying)
    {
        const float left = _style.Duration > 0 ? _style.Duration - _played : seconds;
        _due += _style.Rate * std::clamp(left, 0.f, seconds);
        _played += seconds;
        Emit(int(_due));
        _due -= std::floor(_due);
        if (_style.Duration > 0 ? _played >= _style.Duration : _style.Rate <= 0)
            _isPlaying = false;
    }
    GetNode().MarkChanged();
}

void ParticleView::Draw(Canvas& canvas)
{
    if (_particles.empty())
        return;
    const Picture& picture = _pictures->Get(_style.Picture);
    const float proportion = picture.Size.Y / picture.Size.X;
    for (const Particle& particle : _particles)
    {
        const float time = particle.Age / particle.Life;
        const float appearing = _style.FadeIn > 0 ? time / _style.FadeIn : 1;
        const float fading = _style.FadeOut > 0 ? (1 - time) / _style.FadeOut : 1;
        const float width = particle.Size * Lerp(1, _style.EndScale, time);
        const float height = width * proportion;
        const Canvas::PenScope scope(
            canvas, Transform::Of(particle.Place, particle.Angle, {1, 1}), std::min({1.f, appearing, fading}));
        canvas.DrawPicture(picture, {-width / 2, -height / 2, width, height}, GetColor());
    }
}
