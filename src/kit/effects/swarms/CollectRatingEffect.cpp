#include "kit/effects/swarms/CollectRatingEffect.h"

#include "kit/sound/SoundManager.h"

void CollectRatingEffect::OnSetup()
{
    _elementsCount = 0;
    _isFinishSoundUsed = false;
}

Sequence CollectRatingEffect::PlayAnimation(
    const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower, const HitCallback& onHit,
    const Callback<>& onComplete)
{
    constexpr float delayBeforeFlight = 0.5f;
    const auto hit = [onHit](CollectRatingEffect& self, RatingItemView* item)
    {
        onHit(item);
        self.PlayHitSound();
    };
    Sequence effect;
    effect.AppendInterval(delayBeforeFlight)
        .AppendCallback(&Sounds(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::RatingItemStartFly); })
        .Append(
            BaseCollectEffect::PlayAnimation(spawnPositions, target, jumpPower, HitCallback(this, hit), onComplete));
    return effect;
}

void CollectRatingEffect::PlayHitSound()
{
    if (!_isTournamentActive)
        Sounds().GetArrayAudioPlayer(ArrayAudioPlayerName::CollectHint).PlayRandomSound();
    else if (!std::exchange(_isFinishSoundUsed, true))
        Sounds().PlaySound(AudioName::RatingItemFinishFly);
}
