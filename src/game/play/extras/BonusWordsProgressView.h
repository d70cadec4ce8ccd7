#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

class AnimationsManager;
class AppAnalytics;
class BlackScreen;
class BonusWordsController;
class BonusWordsProgressAnimator;
class DialogsManager;
class FoundWordsPlayerSettings;
class GameElementTutorial;
class GameLevelController;
class GameplayController;
class PlayerSettings;
class SelectedWordController;
class TutorialsController;

// The bottle beside the wheel: extra words fill it, and a tap shows the prize.
class BonusWordsProgressView : public Component, public ILockableElement
{
public:
    // place.Position.X must be the distance from the middle of the screen, because the tutorial is positioned with it.
    static BonusWordsProgressView& Build(Node& parent, const Place& place);
    void Construct(GameplayController& gameplay);

    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate(float seconds) override;

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void CollectProgress(Vec2 spawnPosition);
    void OnEnergyCollected();
    void OnProgressChanged(float value);
    void OnProgressClick();
    void OnRepeatWordFound(const std::string& word);
    void ResetProgress();
    void ConfirmTutorial();
    bool WasExplained() const;

    Service<BonusWordsController> _bonusWords;
    Service<GameLevelController> _levels;
    Service<SelectedWordController> _word;
    Service<DialogsManager> _dialogs;
    Service<BlackScreen> _blackScreen;
    Service<TutorialsController> _tutorials;
    Service<AnimationsManager> _animations;
    Service<PlayerSettings> _player;
    Service<FoundWordsPlayerSettings> _foundWords;
    Service<AppAnalytics> _analytics;

    Ref<BonusWordsProgressAnimator> _animator;
    Ref<GameElementTutorial> _tutorial;
    Ref<Chip> _progressText;
    Callback<bool> _onTutorialConfirm;
    bool _isProgressFull = false;
    // The spark of an extra word has arrived.
    bool _isExplanationDue = false;
};
