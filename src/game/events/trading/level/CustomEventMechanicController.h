#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/trading/level/CustomEventGameItemView.h"

#include <map>

class AppAnalytics;
class ICustomEventBoardItemsGeneratorService;
class CustomEventEventController;
class DialogsManager;
class DialogsQueueController;
class GameLevelController;

// Puts the season's keepsakes on letters if the player has joined. The event's first level shows the invitation.
class CustomEventMechanicController : public ScheduledEventMechanicController
{
public:
    using Super = ScheduledEventMechanicController;

    void Construct();

    bool IsAvailable() const override;
    void SetupLevelMechanic() override;
    void SetupCharacterMechanic(WordCharacterController& letter) override;
    void LevelClear() override;
    void OnUpdate(float) override { _hasPlayedSound = false; }

private:
    struct Item
    {
        PoolRef<CustomEventGameItemView> View;
        CustomEventTier Tier = CustomEventTier::Tier1;
        bool IsCounted = false;
    };

    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;

    void TrySetupMechanic();
    std::vector<WordCharacterController*> GetCompatibleCharacters() const;
    void SpawnItemView(CustomEventTier tier, WordCharacterController& letter);
    void OnEventFinished();
    void ClearEventItemsOnField();
    void ShowStartDialog();
    void ShowTradeDialog();
    void OnStartDialogClosed();
    void OnTradeDialogShown();

    Service<CustomEventEventController> _eventController;
    Service<ICustomEventBoardItemsGeneratorService> _itemsGeneratorService;
    Service<CustomEventGameScreenButtonView> _gameScreenButtonView;
    Service<DialogsQueueController> _dialogsQueueController;
    Service<DialogsManager> _dialogsManager;
    Service<GameLevelController> _levels;
    Service<AppAnalytics> _reports;
    std::map<BoardIndex, Item> _viewsMap;
    std::vector<PoolRef<CustomEventGameItemView>> _flying;
    // Set after the first item in a frame, so that several items make only one sound.
    bool _hasPlayedSound = false;
};
