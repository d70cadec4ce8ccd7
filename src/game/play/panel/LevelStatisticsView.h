#pragma once

#include "engine/drawing/text/Label.h"
#include "game/levels/unlocking/ILockableElement.h"

class ComboNotificationView;
class DialogsManager;
class GameLevelController;
class LevelEvents;
class LevelInfo;
class SelectedWordController;

// A line of text above the wheel while that place is free: how to play in the first level, later how few players have
// come this far.
class LevelStatisticsView : public Component, public ILockableElement
{
public:
    static LevelStatisticsView& Build(Node& parent, const Place& place);
    void Construct(LevelEvents& events);

    // Only the statistics have to be unlocked; the instruction is always shown.
    void Unlock() override { _isUnlocked = true; }
    void ShowLocked(int) override { _isUnlocked = false; }
    void LockBack(int) override { _isUnlocked = false; }

    void OnUpdate(float seconds) override;

private:
    void OnLevelStart(LevelInfo* level);
    void Hide();

    Service<const GameLevelController> _levels;
    Service<const SelectedWordController> _selectedWord;
    Service<const ComboNotificationView> _combo;
    Service<const DialogsManager> _dialogs;
    Ref<Label> _label;
    bool _isUnlocked = false;
    bool _isInstruction = false;
};
