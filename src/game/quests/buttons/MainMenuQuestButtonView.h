#pragma once

#include "engine/drawing/text/Label.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class MenuColumns;
class QuestsController;
class QuestsManager;
class QuestsPlayerSettings;

// The button that opens the quests on the main menu. Its badge shows how many rewards are ready.
class MainMenuQuestButtonView : public Component, public ILockableElement
{
public:
    static MainMenuQuestButtonView& AddTo(MenuColumns& menu);
    void Construct(QuestsPlayerSettings& settings);

    void OnEnable() override { UpdateView(); }
    void Unlock() override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void UpdateView();

    Service<QuestsController> _controller;
    Service<const QuestsManager> _quests;
    Service<DialogsManager> _dialogs;
    Ref<Label> _badge;
};
