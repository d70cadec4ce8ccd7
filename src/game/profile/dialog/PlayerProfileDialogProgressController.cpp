#include "game/profile/dialog/PlayerProfileDialogProgressController.h"

#include "game/account/AccountPlayerSettings.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/save/FirestoreSyncDialogController.h"
#include "game/account/save/FirestoreSyncOffConfirmationDialogController.h"
#include "game/account/save/SaveProgressDialogView.h"
#include "game/analytics/AppAnalytics.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerStatistics.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr const char* ZeroCounterText = "-";
constexpr const char* ProgressTextFormat = "{0}/{1}";

using Statistic = int (PlayerStatistics::*)() const;

struct CounterTile
{
    const char* Icon;
    const char* Title;
    Statistic Value;
    // Null for counters without an upper limit.
    Statistic Total = nullptr;
};

constexpr CounterTile CounterTiles[] = {
    {"icons/cove", "Player.Profile.Counter.Levels", &PlayerStatistics::LevelsPassed},
    {"items/compass", "Player.Profile.Counter.Packs", &PlayerStatistics::PacksCompleted},
    {"icons/trophy", "Player.Profile.Counter.Rating", &PlayerStatistics::RatingScore},
    {"icons/pebble", "Player.Profile.Counter.Words", &PlayerStatistics::WordsFound},
    {"icons/bottle", "Player.Profile.Counter.BonusWords", &PlayerStatistics::BonusWordsFound},
    {"icons/clock", "Player.Profile.Counter.DaysInWeek", &PlayerStatistics::DaysInWeekPlayed},
    {"icons/fish", "Player.Profile.Counter.Fish", &PlayerStatistics::FishCollected},
    {"icons/calendar", "Player.Profile.Counter.DailyLevels", &PlayerStatistics::DailyLevelsPassed},
    {"icons/star", "Player.Profile.Counter.Stars", &PlayerStatistics::RuvuvovodStarsCollected},
    {"icons/aquarium", "Player.Profile.Counter.Aquariums", &PlayerStatistics::AquariumsCompleted,
     &PlayerStatistics::AquariumsCount},
    {"icons/pearl", "Player.Profile.Counter.Collections", &PlayerStatistics::CollectionsCompleted,
     &PlayerStatistics::CollectionsCount},
};

// Three tiles in each row; the last row has two wider ones.
Place PlaceOfCounterTile(size_t index)
{
    const float width = CounterTiles[index].Total ? 418 : 272;
    return Place::Box(40 + float(index % 3) * (width + 20), 456 + float(index / 3) * 168, width, 148);
}

// Returns the label of the number. The title takes the full width, because few languages are as short as English.
Label& AddCounterTile(Node& parent, const Place& place, const CounterTile& counter)
{
    Node& tile = AddImage(parent, place, "panels/plain", Colors::TileWater).GetNode();
    tile.SetName(counter.Title);
    AddImage(tile, Place::TopLeft({72, 72}, 20, 14), counter.Icon).SetKeepsProportions(true);
    Label& number = AddLabel(tile, Place::TopRow(72, 16, 106, 10), Style::TileNumber, "", Colors::Ink, AlignX::Left);
    AddLabel(tile, Place::BottomRow(44, 12, 24, 10), Style::TileText, counter.Title, Colors::InkSoft, AlignX::Left)
        .GetNode()
        .SetName("Title");
    return number;
}
}

PlayerProfileDialogProgressController& PlayerProfileDialogProgressController::Build(Node& dialogPanel)
{
    Node& node = dialogPanel.AddNode("Progress");
    auto& progress = node.Add<PlayerProfileDialogProgressController>();
    for (size_t i = 0; i < std::size(CounterTiles); ++i)
        progress._numbers.emplace_back(AddCounterTile(node, PlaceOfCounterTile(i), CounterTiles[i]));

    const Place place = Place::Bottom({760, 136}, 60);
    const ButtonOptions options{.Name = "CloudButton", .Picture = "icons/save", .Text = Style::Button};
    Button& connect = AddButton(node, place, Coral, "Dialog.Settings.SaveProgress", options);
    connect.OnClick.Add(&progress, &PlayerProfileDialogProgressController::OnConnectFirestoreClick);
    progress._connectFirestoreButton = connect;
    Button& disconnect = AddButton(node, place, Paper, "Player.Profile.DisableSave", options);
    disconnect.OnClick.Add(&progress, &PlayerProfileDialogProgressController::OnDisconnectFirestoreClick);
    progress._disconnectFirestoreButton = disconnect;
    return progress;
}

void PlayerProfileDialogProgressController::Construct(DailySessionCounterService& sessions)
{
    sessions.OnDateChanged.Add(this, &PlayerProfileDialogProgressController::UpdateInfo);
}

void PlayerProfileDialogProgressController::UpdateInfo()
{
    for (size_t i = 0; i < _numbers.size(); ++i)
    {
        const CounterTile& counter = CounterTiles[i];
        const int value = (_statistics.Get()->*counter.Value)();
        if (counter.Total)
            UpdateProgressText(*_numbers[i], value, (_statistics.Get()->*counter.Total)());
        else
            UpdateCounterText(*_numbers[i], value);
    }
    const bool isSaving = _account->FirestoreProgressSaveStatus;
    _connectFirestoreButton->GetNode().SetActive(!isSaving);
    _disconnectFirestoreButton->GetNode().SetActive(isSaving);
}

void PlayerProfileDialogProgressController::UpdateCounterText(Label& label, int value)
{
    SetText(label, value == 0 ? Phrase(ZeroCounterText) : Phrase::Number(value));
}

void PlayerProfileDialogProgressController::UpdateProgressText(Label& label, int current, int total)
{
    SetText(label, Format(ProgressTextFormat, current, total));
}

void PlayerProfileDialogProgressController::OnConnectFirestoreClick()
{
    _dialogsManager->ShowDialog<FirestoreSyncDialogController>().OnClosed.Add(
        this, &PlayerProfileDialogProgressController::UpdateInfo);
}

void PlayerProfileDialogProgressController::OnDisconnectFirestoreClick()
{
    if (!CheckInternetAvailability())
        return;
    _analytics->TrackPlayerProfileDisableSaveClickEvent();
    _dialogsManager->ShowDialog<FirestoreSyncOffConfirmationDialogController>().Setup(
        {this, &PlayerProfileDialogProgressController::SwitchSavingOff});
}

Task<> PlayerProfileDialogProgressController::SwitchSavingOff()
{
    // The latest progress is saved first, which can take a while if the cloud does not answer.
    _disconnectFirestoreButton->SetInteractable(false);
    co_await _firestoreSyncController->SetSavePlayerProgressStatus(false);
    _disconnectFirestoreButton->SetInteractable(true);
    UpdateInfo();
}

bool PlayerProfileDialogProgressController::CheckInternetAvailability()
{
    if (_connection->IsConnected())
        return true;
    ShowSaveProgressToast(*_dialogsManager, NotificationDialogType::NoInternetConnection);
    return false;
}
