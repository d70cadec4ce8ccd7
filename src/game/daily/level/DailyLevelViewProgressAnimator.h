#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "kit/sound/AudioName.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/progress/ProgressView.h"

class DailyLevelViewProgress;
class Label;
class SoundManager;

// Holds the ring of stars in the header, and brings it to its place on the final screen.
class DailyLevelViewProgressAnimator : public Component
{
public:
    static constexpr DailyLevelFinalScreenConfig Config{};

    static DailyLevelViewProgressAnimator& Build(Node& parent);

    DailyLevelViewProgress& ProgressView() const { return *_view; }
    Vec2 RuvuvovodIconPosition() const;
    // The title is shown above the ring on the final screen.
    void SetTitle(Phrase title);

    Sequence PlayFinalProgressViewAnimation(float progress);
    // One turn of the fish.
    Tween PlayFinalRuvuvovodAnimation(Ease ease);
    Tween PlayHideProgressAnimation();
    // Puts the ring back into the header.
    void ResetFinalScreenAnimation();

private:
    Callback<> Sound(AudioName name) const;

    Ref<DailyLevelViewProgress> _view;
    Ref<Node> _headerPlace;
    Ref<Node> _finalScreenPlace;
    Ref<Label> _title;
    Service<SoundManager> _sounds;
};
