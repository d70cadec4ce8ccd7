#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class Label;
class MenuColumns;
class RewardRoadController;

// The button on the main menu that opens the road of rewards. It shows how many steps are collected, and how long the
// road lasts.
class MainMenuRewardRoadButtonView : public Component, public ILockableElement
{
public:
    static MainMenuRewardRoadButtonView& AddTo(MenuColumns& menu);

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ShowLocked(int) override { Show(true); }
    void Unlock() override { Show(false); }
    void LockBack(int) override { GetNode().SetActive(false); }

    void OnCreate() override;
    void OnEnable() override { UpdateView(); }
    void OnUpdate(float) override { UpdateView(); }

private:
    void Show(bool isLocked);
    void UpdateView();
    void OnButtonClick();

    Service<RewardRoadController> _road;
    Service<DialogsManager> _dialogs;
    Ref<Node> _free;
    Ref<Node> _timer;
    Ref<Label> _counterText;
};
