#include "game/effects/CollectCoinsEffect.h"

#include "game/sound/SoundManager.h"

CollectCoinsEffect& CollectCoinsEffect::Build(Node& parent)
{
    return parent.AddNode("CollectCoinsEffect", Place::Center({})).Add<CollectCoinsEffect>();
}

Sequence CollectCoinsEffect::PlayAnimation(
    const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower, const HitCallback& onHit,
    const Callback<>& onComplete)
{
    constexpr float secondsToFly = 0.3f;
    const auto hit = [onHit](SoundManager& sounds, CoinView* coin)
    {
        onHit(coin);
        sounds.GetArrayAudioPlayer(ArrayAudioPlayerName::CollectCoin).PlayRandomSound();
    };
    Sequence effect;
    effect.AppendCallback(&Sounds(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CoinIn); })
        .AppendInterval(secondsToFly)
        .AppendCallback(&Sounds(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CoinFly); })
        .Append(BaseCollectEffect::PlayAnimation(
            spawnPositions, target, jumpPower, HitCallback(&Sounds(), hit), onComplete));
    return effect;
}
