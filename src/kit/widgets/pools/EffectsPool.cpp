#include "kit/widgets/pools/EffectsPool.h"

#include "engine/tweens/Sequence.h"

void PoolableParticlesEffect::OnSetup()
{
    constexpr float playingTime = 2;
    _particles->Play();
    _playTimer.Kill();
    if (_isLooped)
        return;
    Sequence wait;
    wait.AppendInterval(playingTime)
        .AppendCallback(this, [](PoolableParticlesEffect& self) { self.OnParticlesPlayed(); });
    _playTimer = wait;
}

void PoolableParticlesEffect::SetupSprite(std::string picture)
{
    ParticleStyle style = _particles->Style();
    style.Picture = std::move(picture);
    _particles->SetStyle(std::move(style));
}

void PoolableParticlesEffect::OnReset()
{
    _particles->Stop();
    _playTimer.Kill();
    OnParticlesPlayed.Clear();
}
