#include "game/events/contest/level/FakeContestEventMechanicController.h"

#include "base/random/Random.h"
#include "game/events/contest/dialog/FakeContestDialogController.h"
#include "game/events/contest/dialog/FakeContestTutorialDialogController.h"
#include "game/events/contest/FakeContestButtons.h"
#include "game/events/contest/FakeContestPlayerSettings.h"
#include "game/events/contest/level/BuoyPlacement.h"
#include "game/placements/DialogsQueueController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"

bool FakeContestEventMechanicController::IsAvailable() const
{
    return !_eventController->IsExpired();
}

void FakeContestEventMechanicController::SetupLevelMechanic()
{
    for (const int row : GetCompatableWords(GetBoardWords(), _eventController->Config().EventBuoyCount, GetRandom()))
        SetupWord(*Words().Words()[size_t(row)]);

    if (_settings->IsFakeContestTutorialShown)
        return;
    // Both check again when it is their turn, so queuing them twice does no harm.
    constexpr auto placement = DialogsPlacement::MainGameBeforeTutorial;
    _dialogsQueueController->AddDialog(placement, this, &FakeContestEventMechanicController::ShowInvitation);
    _dialogsQueueController->AddDialog(placement, this, &FakeContestEventMechanicController::ShowContest);
}

void FakeContestEventMechanicController::ShowInvitation()
{
    _isIntroducing = IsAvailable() && !_settings->IsFakeContestTutorialShown;
    if (_isIntroducing)
        _dialogsManager->ShowDialogWithStayBanner<FakeContestTutorialDialogController>();
}

void FakeContestEventMechanicController::ShowContest()
{
    if (std::exchange(_isIntroducing, false) && IsAvailable())
        _dialogsManager->ShowDialogWithStayBanner<FakeContestDialogController>();
}

void FakeContestEventMechanicController::SetupWord(const WordController& word)
{
    std::vector<WordCharacterController*> free = word.HiddenCharacters();
    std::erase_if(free, [](const auto* letter) { return letter->Info().EventMechanicType != EventMechanicType::None; });
    if (free.empty())
        return;
    WordCharacterController& letter = *free[size_t(GetRandom().Range(0, int(free.size())))];
    letter.Info().EventMechanicType = EventMechanicType::FakeContest;
    SpawnBuoy(letter);
}

void FakeContestEventMechanicController::SpawnBuoy(WordCharacterController& letter)
{
    Buoy& buoy = _buoyCharacterMap[letter.Index()];
    if (!buoy.View)
        buoy.View = PlaceView<FakeContestCharacterEventMechanicView>(letter);
    ShowTutorial(letter);
}

void FakeContestEventMechanicController::CreditOpenedItems()
{
    for (auto& [index, buoy] : _buoyCharacterMap)
    {
        if (!IsLetterOpen(index) || std::exchange(buoy.IsCounted, true))
            continue;
        _eventController->CollectBouy(1);
        ++Level()->ExtraData().CollectedEventItems;
    }
}

void FakeContestEventMechanicController::OnCharacterOpen(WordCharacterController& letter, bool)
{
    const auto buoy = _buoyCharacterMap.extract(letter.Index());
    if (!buoy)
        return;
    FakeContestCharacterEventMechanicView& view = *_flying.emplace_back(buoy.mapped().View);
    // Here the buoy is drawn above the rows and the button, and stays visible if the button is hidden.
    view.GetNode().SetParent(GetNode(), Node::Keep::ScreenPlace);
    const auto onBallFly = [](FakeContestEventMechanicController& self)
    { self.Sounds().PlaySound(AudioName::RegattaBuoyCollect); };
    const Sequence flight = view.PlayCollectBallAnimation(*_buttonView, {this, onBallFly}, {});
    if (_buoyCharacterMap.empty())
        DelayLevelEnd(flight);
}

void FakeContestEventMechanicController::OnBoardResize()
{
    for (const auto& [index, buoy] : _buoyCharacterMap)
        FitToCell(*buoy.View);
}

void FakeContestEventMechanicController::LevelClear()
{
    for (const auto& [index, buoy] : std::exchange(_buoyCharacterMap, {}))
        buoy.View->HideView();
    for (const auto& view : std::exchange(_flying, {}))
        if (view)
            view->HideView();
}
