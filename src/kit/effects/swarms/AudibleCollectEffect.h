#pragma once

#include "kit/effects/swarms/BaseCollectEffect.h"
#include "kit/sound/SoundManager.h"

// What a swarm sounds like when it appears, when it leaves and when each item arrives.
struct SwarmSounds
{
    AudioName In = AudioName::CoinIn;
    AudioName Fly = AudioName::CoinFly;
    ArrayAudioPlayerName Collect = ArrayAudioPlayerName::CollectCoin;
};

// A swarm with sounds. It waits a moment before it leaves.
template <class TCollectObject>
class AudibleCollectEffect : public BaseCollectEffect<TCollectObject>
{
    using Base = BaseCollectEffect<TCollectObject>;

public:
    explicit AudibleCollectEffect(SwarmSounds sounds = {}) : _swarmSounds(sounds) {}

    Sequence PlayAnimation(
        const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower,
        const typename Base::HitCallback& onHit, const Callback<>& onComplete) override
    {
        constexpr float delayBeforeFlight = 0.3f;
        SoundManager* manager = &this->Sounds();
        const auto play = [](AudioName name) { return [name](SoundManager& sounds) { sounds.PlaySound(name); }; };
        const auto hit = [onHit, name = _swarmSounds.Collect](SoundManager& sounds, TCollectObject* object)
        {
            onHit(object);
            sounds.GetArrayAudioPlayer(name).PlayRandomSound();
        };
        Sequence effect;
        effect.AppendCallback(manager, play(_swarmSounds.In))
            .AppendInterval(delayBeforeFlight)
            .AppendCallback(manager, play(_swarmSounds.Fly))
            .Append(Base::PlayAnimation(
                spawnPositions, target, jumpPower, typename Base::HitCallback(manager, hit), onComplete));
        return effect;
    }

private:
    const SwarmSounds _swarmSounds;
};
