#pragma once

#include "engine/drawing/text/Label.h"
#include "game/levels/unlocking/ILockableElement.h"

class ComboNotificationView;
class GameLevelController;
class LevelEvents;
class LevelInfo;
class SelectedWordController;

// A line above the wheel while nothing else stands there: how to play on the first level, later how few players have
// come that far.
class LevelStatisticsView : public Component, public ILockableElement
{
public:
    static LevelStatisticsView& Build(Node& parent, const Place& place);
    void Construct(
        LevelEvents& events, const GameLevelController& levels, const SelectedWordController& nextWord,
        const ComboNotificationView& combo);

    // Everybody reads the instruction, only some the rest.
    void Unlock() override { _isUnlocked = true; }
    void ShowLocked(int) override { _isUnlocked = false; }
    void LockBack(int) override { _isUnlocked = false; }

    void OnUpdate(float seconds) override;

private:
    void OnLevelStart(LevelInfo* level);
    void Hide();

    const GameLevelController* _levels = nullptr;
    const SelectedWordController* _nextWord = nullptr;
    const ComboNotificationView* _combo = nullptr;
    Ref<Label> _label;
    bool _isUnlocked = false;
    bool _isInstruction = false;
};
