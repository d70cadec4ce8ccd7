#include "game/tournament/leaderboard/LeaderboardNavBarFrameContent.h"

#include "engine/controls/Toggle.h"
#include "engine/frame/Wait.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/FirestoreConst.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/LeaderboardFirestoreSyncDialogController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/UnLockerController.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/LeaderboardHelper.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/screens/navigation/PageBackground.h"
#include "game/tournament/leaderboard/LeaderboardDialogView.h"
#include "game/tournament/leaderboard/LeaderboardDocuments.h"
#include "game/tournament/leaderboard/LeaderboardPlayerSettings.h"
#include "game/tournament/leaderboard/LeaderboardRosterView.h"
#include "game/tournament/leaderboard/LeaderboardTutorialDialogController.h"
#include "game/tournament/rows/LoadingPane.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"
#include "services/device/Device.h"
#include "services/device/SystemLanguage.h"

namespace
{
constexpr TimeSpan FirestoreSyncDialogShowInterval{7 * TimeSpan::TicksPerDay};
constexpr double LoadScreenShowMinIntervalSec = 2;

// Adds two toggles side by side, of which the first is on. Returns the second.
Toggle& AddSegmentPair(Node& card, Place place, const std::string& first, const std::string& second)
{
    Node& pair = AddImage(card, place, "panels/plain-pill", Colors::Navy.WithAlpha(0.45f)).GetNode();
    auto& group = pair.Add<ToggleGroup>();
    const auto add = [&](const std::string& name, float from) -> Toggle&
    {
        Node& node = pair.AddNode(name + "Toggle", Place::Stretch({from, 0}, {from + 0.5f, 1}));
        auto& toggle = node.Add<Toggle>(from == 0);
        group.Add(toggle);
        Image& ground = AddImage(node, Place::Fill(6, 6, 6, 6), "panels/plain-pill", Colors::Paper);
        Label& label =
            AddLabel(node, Place::Fill(16, 0, 16, 0), Style::HeaderLine, Phrase::Key("Leaderboard.Segment." + name));
        const auto show = [ground = Ref(ground)](Label& text, bool isOn)
        {
            ground->GetNode().SetActive(isOn);
            text.SetColor(isOn ? Colors::Ink : Colors::White);
        };
        toggle.OnValueChanged.Add(&label, show);
        show(label, toggle.IsOn());
        return toggle;
    };
    add(first, 0);
    return add(second, 0.5f);
}
}

LeaderboardNavBarFrameContent& LeaderboardNavBarFrameContent::Build(Node& page, const NavBarTab& tab)
{
    using Self = LeaderboardNavBarFrameContent;
    auto& frame = page.AddNode("LeaderboardScreen").Add<Self>();
    AddPageBackground(frame.Pane(), NavBarMenuElementType::Leaderboard, true);
    const RankPage parts = AddRankPage(frame.Pane(), "Leaderboard.Title");
    parts.Back.OnClick.Add(&frame, &Self::OnHome);
    parts.Info.OnClick.Add(&frame, &Self::ShowInfoDialog);
    frame._infoLabel = AddBadge(parts.Info.GetNode(), "!").GetNode().Parent();
    frame._infoLabel->SetPosition({20, 20});

    AddSegmentPair(parts.Card, Place::TopLeft({496, 88}, 28, 28), "Month", "AllTime")
        .OnValueChanged.Add(&frame, &Self::OnIntervalToggleChanged);
    AddSegmentPair(parts.Card, Place::TopRight({424, 88}, 28, 28), "World", "Region")
        .OnValueChanged.Add(&frame, &Self::OnRegionToggleChanged);
    frame._dialogView = LeaderboardDialogView::Build(parts.Card);
    frame._roster = LeaderboardRosterView::Build(parts.Column);
    frame._loadPane = LoadingPane::Build(parts.Column).GetNode();

    Node& empty = AddCard(parts.Column, Place::Top({880, 440}, 640)).GetNode();
    empty.SetName("NoData");
    AddImage(empty, Place::Top({168, 168}, 48), "icons/crown");
    AddParagraph(empty, Place::TopRow(160, 232, 64, 64), "Leaderboard.NoRosterElements.Warning", Colors::InkSoft);
    empty.SetActive(false);
    frame._noLeaderboardElements = empty;
    frame.SetLockable(tab);
    return frame;
}

void LeaderboardNavBarFrameContent::Construct(GlobalEventManager& events, DailySessionCounterService& sessions)
{
    const auto markOutdated = [](LeaderboardNavBarFrameContent& self) { self._isToggleChanged = true; };
    events.OnLocaleChanged.Add(this, markOutdated);
    events.OnPlayerSettingsRestored.Add(this, markOutdated);
    sessions.OnDateChanged.Add(this, &LeaderboardNavBarFrameContent::OnDateChanged);
}

void LeaderboardNavBarFrameContent::OnNavBarActivate()
{
    _unLockerController->UpdateLockers(UnLockerUpdateEvent::OnLeaderboardEnabled);
    if (IsLocked())
        return;
    if (!_account->FirestoreProgressSaveStatus &&
        !_time->IsWaiting(_settings->NextLeaderboardSyncDialogTime, FirestoreSyncDialogShowInterval))
        OfferCloudSave();
    else if (_isToggleChanged || Score() != _shownScore || !_documents->IsCached(Path()))
        Open();
}

// A new month may have begun, and the page shows how many days of the month have passed.
void LeaderboardNavBarFrameContent::OnDateChanged()
{
    _isToggleChanged = true;
    if (!IsLocked() && GetNode().IsActiveInTree())
        UpdateRoster();
}

void LeaderboardNavBarFrameContent::OfferCloudSave()
{
    using Self = LeaderboardNavBarFrameContent;
    auto& dialog = _dialogsManager->ShowDialog<LeaderboardFirestoreSyncDialogController>(
        {this, [](Self& self) { self._analytics->TrackLeaderboardNoDataDialogOpenEvent(); }});
    dialog.SetupAnalytics({this, [](Self& self) { self._analytics->TrackLeaderboardNoDataDialogSaveClickEvent(); }});
    dialog.OnClosed.Add(this, &Self::Open);
    _settings->NextLeaderboardSyncDialogTime = _time->Now() + FirestoreSyncDialogShowInterval;
}

void LeaderboardNavBarFrameContent::Open()
{
    _soundManager->PlaySound(AudioName::LeaderboardOpen);
    _infoLabel->SetActive(!_settings->IsLeaderboardTutorialShown);
    _dialogView->ResetInfoPane();
    _settings->IsLeaderboardDialogShown = true;
    UpdateRoster();
    OnToggleChanged();
}

void LeaderboardNavBarFrameContent::OnIntervalToggleChanged(bool isAllTime)
{
    _isAllTime = isAllTime;
    ChangeSegment(AudioName::BingoBallHide);
}

void LeaderboardNavBarFrameContent::OnRegionToggleChanged(bool isLocal)
{
    _isLocal = isLocal;
    ChangeSegment(AudioName::BingoCardSelect);
}

Task<> LeaderboardNavBarFrameContent::ChangeSegment(AudioName sound)
{
    _isToggleChanged = true;
    _soundManager->PlaySound(sound);
    OnToggleChanged();
    _dialogView->AnimateInfoHide();
    co_await _roster->AnimateRosterHide().HoldInput(*_input, *this).Wait();
    UpdateRoster();
}

void LeaderboardNavBarFrameContent::OnToggleChanged()
{
    _analytics->TrackLeaderboardSegmentChangeEvent(
        _isLocal ? "user_region" : "world", _isAllTime ? "all_time" : "month");
}

int LeaderboardNavBarFrameContent::Score() const
{
    return _isAllTime ? _progress->RatingScore : _progress->RatingMonthScore;
}

std::string LeaderboardNavBarFrameContent::Path() const
{
    return LeaderboardDocuments::PathOf(
        _isAllTime ? FirestoreConst::AllTimeCollectionName : LeaderboardHelper::GetMonthIntervalName(*_time),
        _isLocal ? SystemLanguageName(_device->Language) : FirestoreConst::GlobalCollectionName);
}

Task<> LeaderboardNavBarFrameContent::UpdateRoster()
{
    _loading.Cancel();
    _loading = {};
    _isToggleChanged = true;
    const int score = _shownScore = Score();
    _roster->ClearRoster();
    _noLeaderboardElements->SetActive(false);
    _dialogView->UpdateView(score, !_isAllTime);
    _dialogView->AnimateInfoShow();

    const std::string path = Path();
    const bool isLoading = !_documents->IsCached(path);
    _loadPane->SetActive(isLoading);
    const Task<> shortestLoad = isLoading ? Wait::Seconds(LoadScreenShowMinIntervalSec) : Task<>::From();
    const LeaderboardDocuments::Document document =
        co_await _documents->GetLeaderboardDocument(path).With(_loading.Token());
    co_await shortestLoad.With(_loading.Token());
    // The player did not want to wait. The next visit shows the list.
    if (!GetNode().IsActiveInTree())
        co_return;

    const InputController::Hold lock(*_input, "LeaderboardNavBarFrameContent");
    _isToggleChanged = false;
    _loadPane->SetActive(false);
    _noLeaderboardElements->SetActive(!document);
    if (!document)
        co_return;
    _roster->FillRoster(*document, _firestoreProvider->UserDocumentId(), score, !_isLocal);
    co_await _roster->AnimateRosterShow().Wait();
}

void LeaderboardNavBarFrameContent::ShowInfoDialog()
{
    _dialogsManager->ShowDialog<LeaderboardTutorialDialogController>();
    _infoLabel->SetActive(false);
}
