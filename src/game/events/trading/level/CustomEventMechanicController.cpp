#include "game/events/trading/level/CustomEventMechanicController.h"

#include "base/random/Picks.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/trading/CustomEventButtons.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/dialog/CustomEventStartDialogController.h"
#include "game/events/trading/dialog/CustomEventTradeDialogController.h"
#include "game/placements/DialogsQueueController.h"
#include "game/play/GameLevelController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"

namespace
{
CustomEventCharacterState::Cell CellOf(const WordCharacterController& letter)
{
    return {letter.Index().Word, letter.Index().Letter};
}
}

void CustomEventMechanicController::Construct()
{
    Super::Construct();
    _eventController->Finished.Add(this, &CustomEventMechanicController::OnEventFinished);
}

bool CustomEventMechanicController::IsAvailable() const
{
    return !_eventController->IsExpired() && !_eventController->IsSuspended();
}

void CustomEventMechanicController::SetupLevelMechanic()
{
    if (_eventController->IsInitialized())
        return TrySetupMechanic();

    // Both check again when it is their turn, so queuing them twice does no harm.
    constexpr auto placement = DialogsPlacement::MainGameBeforeTutorial;
    _dialogsQueueController->AddDialog(placement, this, &CustomEventMechanicController::ShowStartDialog);
    _dialogsQueueController->AddDialog(placement, this, &CustomEventMechanicController::ShowTradeDialog);
}

void CustomEventMechanicController::ShowStartDialog()
{
    if (IsAvailable() && !_eventController->IsAccepted())
        _dialogsManager->ShowDialog<CustomEventStartDialogController>().OnClosed.Add(
            this, &CustomEventMechanicController::OnStartDialogClosed);
}

// After "Not now" nothing else opens before this level.
void CustomEventMechanicController::OnStartDialogClosed()
{
    if (!_eventController->IsAccepted())
        _dialogsQueueController->ClearActions(DialogsPlacement::MainGameBeforeTutorial);
}

void CustomEventMechanicController::ShowTradeDialog()
{
    if (IsAvailable() && _eventController->IsAccepted() && !_eventController->IsInitialized())
        _dialogsManager->ShowDialog<CustomEventTradeDialogController>(
            {this, &CustomEventMechanicController::OnTradeDialogShown});
}

void CustomEventMechanicController::OnTradeDialogShown()
{
    // The event may have ended during the dialog's opening animation.
    if (!IsAvailable())
        return;
    _eventController->Settings().IsInitialized = true;
    _eventController->Settings().IsAcceptedInStartScreen = false;
    _gameScreenButtonView->TryEnable();
    TrySetupMechanic();
    _levels->SaveBoard();
}

void CustomEventMechanicController::TrySetupMechanic()
{
    if (!_eventController->IsAccepted() || !_viewsMap.empty())
        return;

    const std::vector<WordCharacterController*> letters = GetCompatibleCharacters();
    const std::vector<CustomEventTier> tiers = _itemsGeneratorService->GenerateItems(int(letters.size()));
    std::vector<CustomEventCharacterState> states;
    for (size_t i = 0; i < letters.size(); ++i)
    {
        letters[i]->Info().EventMechanicType = EventMechanicType::CustomEvent;
        SpawnItemView(tiers[i], *letters[i]);
        states.push_back({CellOf(*letters[i]), tiers[i]});
    }
    _eventController->Settings().LevelItemsState = states;
}

// Chooses letters from words that have neither open letters nor items. No word gets a second item before each of them
// has one.
std::vector<WordCharacterController*> CustomEventMechanicController::GetCompatibleCharacters() const
{
    const std::vector<BoardWord> board = GetBoardWords();
    std::vector<std::vector<WordCharacterController*>> words;
    for (size_t row = 0; row < board.size(); ++row)
        if (auto closed = Words().Words()[row]->HiddenCharacters();
            int(closed.size()) == board[row].Length && !board[row].HasEventMechanic())
            words.push_back(Shuffle(std::move(closed), GetRandom()));

    const int count = CalculateItemsCount(_eventController->Config().GameplayConfig, int(board.size()));
    std::vector<WordCharacterController*> letters;
    for (size_t pass = 0; !words.empty() && int(letters.size()) < count; ++pass)
    {
        std::erase_if(words, [&](const auto& word) { return word.size() <= pass; });
        for (const auto& word : Shuffle(words, GetRandom()))
            if (int(letters.size()) < count)
                letters.push_back(word[pass]);
    }
    return letters;
}

void CustomEventMechanicController::SetupCharacterMechanic(WordCharacterController& letter)
{
    for (const CustomEventCharacterState& state : _eventController->Settings().LevelItemsState.Get())
        if (state.BoardIndex == CellOf(letter) && std::ranges::count(CustomEventTiers, state.Tier) > 0)
            return SpawnItemView(state.Tier, letter);
}

void CustomEventMechanicController::SpawnItemView(CustomEventTier tier, WordCharacterController& letter)
{
    if (_viewsMap.contains(letter.Index()))
        return;
    auto& view = PlaceView<CustomEventGameItemView>(letter);
    view.ShowTier(tier, _eventController->Config().GameplayConfig.IsHideRewardsOnBoard);
    _viewsMap[letter.Index()] = {view, tier};
    ShowTutorial(letter);
}

void CustomEventMechanicController::CreditOpenedItems()
{
    for (auto& [index, item] : _viewsMap)
    {
        if (!_eventController->IsActive() || !IsLetterOpen(index) || std::exchange(item.IsCounted, true))
            continue;
        _reports->TrackCustomEventElementCollect(item.Tier);
        ++Level()->ExtraData().CollectedEventItems;
        _eventController->Inventory().AddItem(item.Tier, 1);
        _eventController->TradesRepository().UpdateTradesAvailability();
    }
}

void CustomEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    const auto item = _viewsMap.extract(letter.Index());
    if (!item)
        return;
    CustomEventGameItemView& view = *item.mapped().View;
    if (!item.mapped().IsCounted)
        return view.HideView();

    _flying.emplace_back(view);
    // Here the item is drawn above the rows and the button, and stays visible if the button is hidden.
    view.GetNode().SetParent(GetNode(), Node::Keep::ScreenPlace);
    const bool isSilent = std::exchange(_hasPlayedSound, true);
    const auto sound = [&](AudioName name)
    {
        const auto play = [name](CustomEventMechanicController& self) { self.Sounds().PlaySound(name); };
        return isSilent ? Callback<>() : Callback<>(this, play);
    };
    if (view.IsHidden())
        sound(AudioName::CustomEventHiddenItemOpen)();
    const Sequence flight = view.PlayOnGuessedAnimation(
        *_gameScreenButtonView, sound(AudioName::CustomEventItemFly), sound(AudioName::CustomEventItemCollect));
    if (_viewsMap.empty())
        DelayLevelEnd(flight);
}

void CustomEventMechanicController::OnBoardResize()
{
    for (const auto& [index, item] : _viewsMap)
        FitToCell(*item.View);
}

void CustomEventMechanicController::LevelClear()
{
    ClearEventItemsOnField();
    if (_eventController->HasEvent() && _eventController->IsExpired() && _eventController->IsActive())
        _eventController->Expire();
}

// The level goes on, and its letters are free for other things.
void CustomEventMechanicController::OnEventFinished()
{
    for (const auto& [index, item] : _viewsMap)
        Words().GetCharacterByIndex(index)->Info().EventMechanicType = EventMechanicType::None;
    ClearEventItemsOnField();
}

void CustomEventMechanicController::ClearEventItemsOnField()
{
    for (const auto& [index, item] : std::exchange(_viewsMap, {}))
        item.View->HideView();
    for (const auto& view : std::exchange(_flying, {}))
        if (view)
            view->HideView();
}
