#include "game/events/marathon/MarathonEventDialogController.h"

#include "engine/controls/Button.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/buttons/EventMechanicTimerController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/marathon/MarathonEventDialogContentAnimator.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

MarathonEventDialogController& MarathonEventDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<MarathonEventDialogController>(parent, {.Title = "Event.Marathon.Title", .Height = 1200});
    Node& panel = dialog.Panel();
    AddEventCountdown(panel, EventMechanicType::KnowledgeEvent);
    AddImage(panel, Place::Box(40, 256, 856, 200), "panels/plain", Colors::TileEvent);
    AddImage(panel, Place::Box(72, 292, 128, 128), "icons/marathon");
    dialog._score = AddLabel(panel, Place::Box(224, 296, 360, 120), Style::RewardTitle, "", Colors::Ink, AlignX::Left);
    dialog._score->GetNode().SetName("Score");
    AddLabel(
        panel, Place::Box(604, 296, 260, 48), Style::HeaderLine, "Event.Marathon.Record", Colors::InkSoft,
        AlignX::Right);
    dialog._record = AddLabel(panel, Place::Box(604, 344, 260, 72), Style::ComboTitle, "", Colors::Ink, AlignX::Right);
    dialog._record->GetNode().SetName("Record");
    dialog._message = AddLabel(panel, Place::Box(40, 488, 856, 64), Style::CardText);
    // The dialog also opens over the final screen, which shows its trophies where the bag would be.
    dialog._counters = AddGoodsCounters(dialog, false);
    dialog._ladder = MarathonEventDialogContentAnimator::Build(panel, Place::Box(40, 584, 856, 400), dialog._counters);
    dialog.AddCloseButton(AddButton(panel, Place::Top({560, 136}, 1016), Ocean, "Common.Ok"));
    return dialog;
}

void MarathonEventDialogController::OnSetup()
{
    BaseDialogController::OnSetup();
    _counters.AlignWithHeader(_router->CurrentRouterElement() == RouterElementType::GameLevel);
    StayWhile(_marathon->WhileEventExists());
    _marathon->OnFinalizedEvent.Add(this, &MarathonEventDialogController::ShowScore);
    _marathon->UpdateElementsModel();
    _ladder->Setup(_marathon->ElementsModel(), _marathon->CurrentScore(), _settings->LastDialogProgress);
    ShowScore();
    _marathon->DeliverRewards();
}

void MarathonEventDialogController::OnReset()
{
    _replay.Kill();
    _marathon->OnFinalizedEvent.RemoveAll(this);
    BaseDialogController::OnReset();
}

std::optional<AudioName> MarathonEventDialogController::GetShowDialogAudioName() const
{
    return _marathon->IsFinalized() ? AudioName::MarathonEventFinishedDialogOpen
                                    : AudioName::MarathonEventActiveDialogOpen;
}

void MarathonEventDialogController::OnDialogAnimationComplete()
{
    float interval = 1;
    const float progress = _marathon->CalculateCurrentProgress(interval);
    _replay =
        _ladder->AnimateElements(progress, interval)
            .HoldInput(*_input, *this)
            .OnComplete(this, [progress](MarathonEventDialogController& self) { self.OnProgressShown(progress); });
}

void MarathonEventDialogController::ShowScore()
{
    const int record = _marathon->HighScore();
    const int lastRecord = _settings->HighScoreLast;
    const bool isNewRecord = _marathon->CurrentScore() >= record && lastRecord < record;
    _score->SetText(std::to_string(_marathon->CurrentScore()));
    _record->SetText(std::to_string(std::max(record, lastRecord)));
    _record->SetColor(isNewRecord ? Colors::KelpDeep : Colors::Ink);
    SetText(
        *_message, _marathon->IsActive() ? "Event.Marathon.Running"
                   : isNewRecord         ? "Event.Marathon.NewRecord"
                                         : "Event.Marathon.OldRecord");
}

// The marathon is over once the reward of its last step has been given.
void MarathonEventDialogController::OnProgressShown(float progress)
{
    _settings->LastDialogProgress = progress;
    if (!_marathon->AreAllStepsCompleted() || _marathon->IsExpired())
        return;
    _analytics->TrackEventKnowledgeAllStepComplete();
    _machine->TerminateEvent(EventMachineMechanicType::KnowledgeEvent);
    _marathon->OnFinalDialogShown();
}
