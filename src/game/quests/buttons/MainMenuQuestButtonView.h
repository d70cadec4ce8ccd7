#pragma once

#include "engine/drawing/text/Label.h"
#include "game/levels/unlocking/ILockableElement.h"

class DialogsManager;
class MenuColumns;
class QuestsController;
class QuestsManager;
class QuestsPlayerSettings;
class GlobalEventManager;

// Leads to the quests from the main menu; its badge counts the rewards that wait.
class MainMenuQuestButtonView : public Component, public ILockableElement
{
public:
    static MainMenuQuestButtonView& AddTo(MenuColumns& menu);
    void Construct(
        QuestsController& controller, const QuestsManager& quests, QuestsPlayerSettings& settings,
        GlobalEventManager& events, DialogsManager& dialogs);

    void OnEnable() override { UpdateView(); }
    void Unlock() override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void UpdateView();

    QuestsController* _controller = nullptr;
    const QuestsManager* _quests = nullptr;
    DialogsManager* _dialogs = nullptr;
    Ref<Label> _badge;
};
