#pragma once

#include "game/events/letters/BaseEventMechanicController.h"
#include "game/events/letters/LetterBubbles.h"
#include "game/events/letters/stars/StarViews.h"

class EventMechanicsConfigSet;
class StarWordEventMechanicController;

// One red star; when its letter opens, bubbles bring a coin star to every word that is left.
class RedStarEventMechanicController : public BaseEventMechanicController
{
public:
    using Super = BaseEventMechanicController;
    void Construct();

    void SetupLevelMechanic() override;
    void SetupCharacterMechanic(WordCharacterController& letter) override { SpawnRedStar(letter); }
    void LevelClear() override;

private:
    void CreditOpenedItems() override;
    void OnCharacterOpen(WordCharacterController& letter, bool isUseHint) override;
    void OnBoardResize() override;
    void SpawnRedStar(WordCharacterController& letter);
    void ActivateMechanic(WordCharacterController& source);

    Service<StarWordEventMechanicController> _stars;
    Service<const EventMechanicsConfigSet> _config;
    std::optional<LetterBubbles> _bubbles;
    PoolRef<RedStarCharacterEventMechanicView> _usedRedStarView;
    BoardIndex _redStarBoardIndex;
    // The coin stars are saved with the board as soon as the red star's letter opens, but shown only when their bubbles
    // arrive.
    std::optional<std::map<BoardIndex, PoolRef<StarCharacterEventMechanicView>>> _coinStars;
};
