#include "game/tournament/page/TournamentToggleNotificationController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/screens/navigation/NavBarToggleController.h"
#include "game/tournament/TournamentController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
// When the tournament is not the first tab, its bubble leans to the left.
void KeepClearOfPlayButton(Node& bubble)
{
    constexpr float firstTabX = -432;
    const float tabX = bubble.Parent()->WorldCenter().X - bubble.GetScene().Root().WorldCenter().X;
    const float lean = std::max(0.f, tabX - firstTabX);
    const float width = bubble.Size().X;
    bubble.SetPosition({16 - lean, bubble.Position().Y});
    Node& pointer = *bubble.FindNode("Pointer");
    pointer.SetPosition({std::min(width / 2 - 16 + lean, width - 48) - pointer.Size().X / 2, pointer.Position().Y});
}
}

void TournamentToggleNotificationController::AddTo(NavBarToggleController& toggle)
{
    constexpr Vec2 size{232, 164};
    auto& bubble = toggle.Frame().GetNode().Add<TournamentToggleNotificationController>();
    // Narrow enough to keep clear of the button that starts a level; it grows from its pointer.
    Place place = Place::Top(size, -40, 16);
    place.Pivot = {0.5f, 0};
    Node& card = AddTip(toggle.GetNode(), place, size.X / 2 - 16).GetNode();
    card.SetName("Notification");
    card.SetActive(false);
    bubble._notification = card;
    bubble._notificationText = AddLabel(card, Place::Fill(12, 8, 12, 16), Style::TileText);
    bubble._notificationText->SetFit(TextFit::Paragraph);
    toggle.OnSelectedEvent.Add(&bubble, &TournamentToggleNotificationController::HideNotification);
}

void TournamentToggleNotificationController::Construct(TutorialsController& tutorials)
{
    _lastSeen = _services->Saved.LastSeen();
    tutorials.OnTutorialsQueueCompleteEvent.Add(
        this, &TournamentToggleNotificationController::OnTutorialsQueueComplete);
    _tournamentController->OnRoomInitializedEvent.Add(
        this, &TournamentToggleNotificationController::TryShowNotification);
}

void TournamentToggleNotificationController::OnTutorialsQueueComplete(ShowTutorialEventType type)
{
    if (type != ShowTutorialEventType::OnMainMenuEnable)
        return;
    _isDue = true;
    TryShowNotification();
}

void TournamentToggleNotificationController::TryShowNotification()
{
    if (!_tournamentController->IsRoomConnected() || !std::exchange(_isDue, false))
        return;
    TournamentPlayerSettings& saved = _services->Saved;
    const auto isCooldownOver = [this](DateTime shown)
    { return _services->Time.Since(shown) > TournamentConsts::ToggleNotificationShowInterval; };
    const TournamentStateType state = _tournamentController->State();
    if (state == TournamentStateType::Finished && isCooldownOver(saved.LastToogleNotificationFinishedShownDate))
        return ShowFinishedNotification();
    const auto [room, place] = _tournamentController->Place();
    const int seen = _lastSeen.PlaceIn(room);
    if (std::exchange(_isFirstShow, false) && state == TournamentStateType::Active && seen > 0 && seen < place &&
        isCooldownOver(saved.LastToogleNotificationPlaceShownDate))
        ShowPlaceNotification(place);
}

void TournamentToggleNotificationController::ShowFinishedNotification()
{
    AnimateShowNotification("Tournament.MainMenu.Popup.Finished");
    _services->Saved.LastToogleNotificationFinishedShownDate = _services->Time.Now();
    _services->Analytics.TrackTournamentNotificationOpenEvent("end");
}

void TournamentToggleNotificationController::ShowPlaceNotification(int place)
{
    AnimateShowNotification({"Tournament.MainMenu.Popup.ChangePlace", place});
    _services->Saved.LastToogleNotificationPlaceShownDate = _services->Time.Now();
    _services->Analytics.TrackTournamentNotificationOpenEvent("lose_position");
}

void TournamentToggleNotificationController::AnimateShowNotification(Phrase text)
{
    SetText(*_notificationText, std::move(text));
    KeepClearOfPlayButton(*_notification);
    _notification->SetActive(true);
    _notification->SetScale(0);
    _showing = Tween::Scale(*_notification, 1, 0.35f).SetDelay(0.5f);
}

void TournamentToggleNotificationController::HideNotification()
{
    _isDue = false;
    _showing.Kill();
    if (_notification)
        _notification->SetActive(false);
}
