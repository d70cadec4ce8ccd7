#pragma once

#include "engine/drawing/text/Label.h"
#include "game/levels/unlocking/ILockableElement.h"

class AppAnalytics;
class DialogsManager;
class GameElementTutorial;
class LevelEvents;
class QuestsController;
class QuestsManager;
class QuestsPlayerSettings;
class RemoteValues;
class SoundManager;

// The button that opens the quests in a level. It appears when a reward is ready; the first time, a tutorial explains
// it.
class GameScreenQuestsButtonView : public Component, public ILockableElement
{
public:
    static GameScreenQuestsButtonView& Build(Node& parent, const Place& place);
    void Construct(LevelEvents& levels);

    bool IsTutorialShowing() const { return bool(_onTutorialConfirm); }
    // Updates the badge, and shows the button if a reward is ready.
    void UpdateView();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;
    void Unlock() override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void OnLevelStart();
    void AnimateActivation();
    void OnClickButton();

    Service<QuestsController> _controller;
    Service<const QuestsManager> _quests;
    Service<QuestsPlayerSettings> _settings;
    Service<const RemoteValues> _config;
    Service<DialogsManager> _dialogs;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;
    Ref<Node> _button;
    Ref<Label> _badge;
    Ref<GameElementTutorial> _tutorial;
    Callback<bool> _onTutorialConfirm;
};
