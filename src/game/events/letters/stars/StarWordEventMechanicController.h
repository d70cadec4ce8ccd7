#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/SoundOnce.h"
#include "game/events/letters/stars/StarViews.h"

#include <map>

class EventMechanicsConfigSet;
class GameHeader;
class HintCursorMechanicController;
class PlayerSettings;

// Covers one word with coin stars. It also pays and clears the stars that others place through SpawnStar.
class StarWordEventMechanicController : public BaseEventMechanicController
{
public:
    using Super = BaseEventMechanicController;
    void Construct(GameHeader& header);

    // In place of a star that the letter has already. Whoever calls it saves the board.
    StarCharacterEventMechanicView& SpawnStar(WordCharacterController& letter, int coinsAmount);

    void SetupLevelMechanic() override;
    // What a star was worth is not saved: all count as those of a word.
    void SetupCharacterMechanic(WordCharacterController& letter) override;
    void LevelClear() override;

private:
    struct Star
    {
        PoolRef<StarCharacterEventMechanicView> View;
        int Coins = 0;
        // One of the word, whose last coin is reported.
        bool IsOwn = false;
        bool IsPaid = false;
        bool IsFlying = false;
    };

    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;
    void OnCoinArrived(BoardIndex index);

    Service<PlayerSettings> _player;
    Service<const EventMechanicsConfigSet> _config;
    Service<HintCursorMechanicController> _hintCursorMechanicController;
    Ref<CoinCountView> _coinCountView;
    std::map<BoardIndex, Star> _linkedStarViewMap;
    SoundOnce _starSound;
};
