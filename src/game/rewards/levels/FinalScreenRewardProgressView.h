#pragma once

#include "engine/tweens/Sequence.h"

class DialogsManager;
class Label;
class LevelCompletionRewardController;
class LocalizationUtils;
class RewardChestImageView;
class RewardChestMechanicController;
class SoundManager;

// The progress towards the chest for completed levels: a card on the final screen with a step for each level.
class FinalScreenRewardProgressView : public Component
{
public:
    static FinalScreenRewardProgressView& Build(Node& parent, const Place& place);

    // Prepares the card with the progress before this level. It stays invisible until GetAppearAnimation.
    void EnableView();
    void DisableView() { GetNode().SetActive(false); }
    void SetOtterVisible(bool isVisible) { _otter->SetActive(isVisible); }

    Tween GetAppearAnimation(float seconds) { return Tween::Fade(this, 1, seconds); }
    Tween GetFadeAnimation(float seconds) { return Tween::Fade(this, 0, seconds); }
    // The step of this level lights up.
    Sequence PlayUpdateViewAnimation();

    // Where the chest starts its flight, in world coordinates.
    Vec2 RewardChestPosition() const;

    void ShowTutorialNotification();

private:
    void UpdateProgressImages(int done, int count);
    void UpdateTexts(int done);

    Service<LevelCompletionRewardController> _reward;
    Service<RewardChestMechanicController> _chests;
    Service<SoundManager> _sounds;
    Service<DialogsManager> _dialogs;
    Service<const LocalizationUtils> _texts;

    Ref<Label> _title;
    Ref<Node> _steps;
    Ref<Node> _otter;
    Ref<Label> _progressText;
    Ref<RewardChestImageView> _chest;
    // One picture for each step, visible once the step is completed.
    std::vector<Ref<Image>> _fills;
    int _progress = 0;
    Tween _updating;
};
