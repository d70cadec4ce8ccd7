#pragma once

#include "kit/effects/flying/RatingItemView.h"
#include "kit/effects/swarms/BaseCollectEffect.h"

// Stars that bring the rating points of a level. In a tournament only the first arrival makes a sound.
class CollectRatingEffect : public BaseCollectEffect<RatingItemView>
{
public:
    static CollectRatingEffect& Build(Node& parent) { return BuildAs<CollectRatingEffect>(parent); }
    void OnSetup() override;

    void Setup(bool isTournamentActive) { _isTournamentActive = isTournamentActive; }
    Sequence PlayAnimation(
        const std::vector<Vec2>& spawnPositions, const Node& target, float jumpPower, const HitCallback& onHit,
        const Callback<>& onComplete) override;

protected:
    void InitCollectObject(RatingItemView& item) override { item.SetCollectAnimationIndex(_elementsCount++); }

private:
    void PlayHitSound();

    int _elementsCount = 0;
    bool _isFinishSoundUsed = false;
    bool _isTournamentActive = false;
};
