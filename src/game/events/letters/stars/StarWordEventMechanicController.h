#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/SoundOnce.h"
#include "game/events/letters/stars/StarViews.h"

#include <map>

class EventMechanicsConfigSet;
class GameHeader;
class HintCursorMechanicController;
class PlayerSettings;

// Covers one word with coin stars. It also credits and clears the stars that others place through SpawnStar.
class StarWordEventMechanicController : public BaseEventMechanicController
{
public:
    using Super = BaseEventMechanicController;
    void Construct(GameHeader& header);

    // Replaces a star that is already on the letter. The caller must make sure that the board is saved.
    StarCharacterEventMechanicView& SpawnStar(WordCharacterController& letter, int coinsAmount);

    void SetupLevelMechanic() override;
    // The value of a star is not saved, so a restored star always counts as one of the covered word.
    void SetupCharacterMechanic(WordCharacterController& letter) override;
    void LevelClear() override;

private:
    struct Star
    {
        PoolRef<StarCharacterEventMechanicView> View;
        int Coins = 0;
        // Whether the star belongs to the covered word. When the last coin of that word arrives, the mechanic's use is
        // reported.
        bool IsOwn = false;
        bool IsCredited = false;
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
