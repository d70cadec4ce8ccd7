#include "game/events/letters/stars/StarWordEventMechanicController.h"

#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/events/machine/EventMechanicsConfigSet.h"
#include "game/hints/hand/HintCursorMechanicController.h"
#include "game/play/panel/GameHeader.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PlayerSettings.h"

void StarWordEventMechanicController::Construct(GameHeader& header)
{
    Super::Construct();
    _coinCountView = header.GetNode().FindInSubtree<CoinCountView>();
}

StarCharacterEventMechanicView& StarWordEventMechanicController::SpawnStar(
    WordCharacterController& letter, int coinsAmount)
{
    Star& star = _linkedStarViewMap[letter.Index()];
    if (star.View)
        star.View->ResetView();
    letter.Info().EventMechanicType = EventMechanicType::StarWord;
    auto& view = PlaceView<StarCharacterEventMechanicView>(letter);
    star = {.View = view, .Coins = coinsAmount};
    _hintCursorMechanicController->OnEventElementMoveToCharacter(letter);
    return view;
}

void StarWordEventMechanicController::SetupLevelMechanic()
{
    const auto& words = Words().Words();
    const auto word = std::find_if(words.rbegin(), words.rend(), [](const auto& w) { return !w->HasEventMechanic(); });
    if (word == words.rend())
        return;
    for (WordCharacterController* letter : (*word)->HiddenCharacters())
        SetupCharacterMechanic(*letter);
}

void StarWordEventMechanicController::SetupCharacterMechanic(WordCharacterController& letter)
{
    SpawnStar(letter, _config->GetModel(EventMechanicType::StarWord).CoinValue);
    _linkedStarViewMap.at(letter.Index()).IsOwn = true;
}

void StarWordEventMechanicController::CreditOpenedItems()
{
    for (auto& [index, star] : _linkedStarViewMap)
        if (IsLetterOpen(index) && !std::exchange(star.IsCredited, true))
            _player->TryChangeCoinsCount(
                std::max(star.Coins, 0), BiAnalyticsHelper::BuildIncomeParameters(
                                             "star_word", CurrencySourceType::Core, CurrencyMonetizationType::Free));
}

void StarWordEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    const auto star = _linkedStarViewMap.find(letter.Index());
    if (star == _linkedStarViewMap.end() || std::exchange(star->second.IsFlying, true))
        return;
    _starSound.Play(Sounds(), AudioName::StarWord);
    const auto onArrived = [index = letter.Index()](StarWordEventMechanicController& self)
    { self.OnCoinArrived(index); };
    DelayLevelEnd(star->second.View->PlayCollectAnimation(*_coinCountView, {this, onArrived}));
}

void StarWordEventMechanicController::OnCoinArrived(BoardIndex index)
{
    const Star star = _linkedStarViewMap.extract(index).mapped();
    if (star.IsOwn && std::ranges::none_of(_linkedStarViewMap, [](const auto& other) { return other.second.IsOwn; }))
        TrackMechanicUse();
    _coinCountView->UpdateCoinsCountDelta(star.Coins);
}

void StarWordEventMechanicController::OnBoardResize()
{
    for (const auto& [index, star] : _linkedStarViewMap)
        FitToCell(*star.View);
}

void StarWordEventMechanicController::LevelClear()
{
    for (const auto& [index, star] : std::exchange(_linkedStarViewMap, {}))
    {
        star.View->ResetView();
        // The coin of this star will never arrive at the counter.
        if (star.IsCredited)
            _coinCountView->Validate();
    }
}
