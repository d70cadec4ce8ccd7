#pragma once

#include "game/events/contest/level/FakeContestCharacterEventMechanicView.h"
#include "game/events/letters/BaseEventMechanicController.h"

#include <map>

class DialogsManager;
class DialogsQueueController;
class FakeContestEventController;
class FakeContestPlayerSettings;

// Puts buoys on letters while the regatta runs; each is a point. The first level of a regatta introduces it.
class FakeContestEventMechanicController : public ScheduledEventMechanicController
{
public:
    bool IsAvailable() const override;
    void SetupLevelMechanic() override;
    void SetupCharacterMechanic(WordCharacterController& letter) override { SpawnBuoy(letter); }
    void LevelClear() override;

private:
    struct Buoy
    {
        PoolRef<FakeContestCharacterEventMechanicView> View;
        bool IsCounted = false;
    };

    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;
    void SetupWord(const WordController& word);
    void SpawnBuoy(WordCharacterController& letter);
    void ShowInvitation();
    void ShowContest();

    Service<FakeContestEventController> _eventController;
    Service<FakeContestGameScreenButtonView> _buttonView;
    Service<DialogsQueueController> _dialogsQueueController;
    Service<DialogsManager> _dialogsManager;
    Service<FakeContestPlayerSettings> _settings;
    std::map<BoardIndex, Buoy> _buoyCharacterMap;
    std::vector<PoolRef<FakeContestCharacterEventMechanicView>> _flying;
    // True between the invitation and the race's dialog, which follows it.
    bool _isIntroducing = false;
};
