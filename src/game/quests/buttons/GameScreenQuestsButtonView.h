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

// Leads to the quests from a level. It pops in when a reward waits, and the first time it is explained.
class GameScreenQuestsButtonView : public Component, public ILockableElement
{
public:
    static GameScreenQuestsButtonView& Build(Node& parent, const Place& place);
    void Construct(LevelEvents& levels);

    bool IsTutorialShowing() const { return bool(_onTutorialConfirm); }
    // The badge, and the button if it is not there yet.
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
