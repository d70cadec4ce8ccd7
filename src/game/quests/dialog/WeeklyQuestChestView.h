#pragma once

#include "engine/tweens/Sequence.h"
#include "game/rewards/chests/ChestLook.h"
#include "kit/widgets/Shapes.h"

// In seconds.
struct QuestsAnimationConfig
{
    static constexpr float ChestProgressFillDuration = 0.3f;
    static constexpr float ChestProgressTransitionDuration = 0.3f;
    static constexpr float ChestProgressDoneIconDuration = 0.3f;
    static constexpr float AdditionalSwitchViewDuration = 0.2f;
};

// A chest on the bar of the week, with its count below it.
class WeeklyQuestChestView : public Component
{
public:
    static WeeklyQuestChestView& Build(Node& parent, const Place& place, const ChestLook& look);
    explicit WeeklyQuestChestView(const ChestLook& look) : Look(look) {}

    const ChestLook Look;

    void UpdateCollectIcon(bool isShown);
    void UpdateProgressView(bool isStepPassed, bool showsProgress);
    void UpdateProgressText(int progress, int fullProgress);
    // Played when the bar has reached the chest.
    Sequence GetProgressTransitionAnimation();
    Tween GetDoneIconAppearAnimation();

private:
    Ref<Image> _stepBackground;
    Ref<Image> _chest;
    Ref<Node> _stepDoneIcon;
    Ref<Label> _stepProgressText;
};
