#include "game/daily/calendar/actions/CalendarInteractionStates.h"

#include "game/advertising/rewarded/AddVideoButton.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/DailyLevelConfig.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/DayPhrase.h"
#include "game/store/shop/StoreDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/sound/ControlSound.h"

namespace
{
constexpr const char* LevelCompleteKey = "Ruvuvovod.LevelComplete";
constexpr const char* MonthLevelsCompleteKey = "Ruvuvovod.MonthLevelsComplete";
constexpr const char* MonthCollectionCompleteKey = "Ruvuvovod.MonthCollectionComplete";
constexpr const char* CompleteOtherLevelsWithCollectionKey = "Ruvuvovod.CompleteOtherLevelsWithCollection";
constexpr const char* CompleteOtherMonthsWithCollectionKey = "Ruvuvovod.CompleteOtherMonthsWithCollection";
constexpr const char* CompleteOtherLevelsWithRewardsKey = "Ruvuvovod.CompleteOtherLevelsWithRewards";
constexpr const char* CompleteOtherMonthsWithRewardsKey = "Ruvuvovod.CompleteOtherMonthsWithRewards";

// Labels the button "Play 18 June".
void ShowPlayDate(const Node& button, const LocalizationUtils& texts, DateTime date)
{
    button.Find<ButtonLook>()->SetText(
        {"Ruvuvovod.PlayDate", texts.LocalizedString(DayPhrase(date).Text(), date.Day())});
}
}

CalendarInteractionState& CalendarInteractionFreeState::Build(Node& parent, const Place& place)
{
    Button& button =
        AddButton(parent, place, Coral, "", {.Name = "DayFree", .Picture = "glyphs/play", .Text = Style::ComboTitle});
    auto& state = button.GetNode().Add<CalendarInteractionFreeState>();
    button.OnClick.Add(&state, &CalendarInteractionFreeState::OnPlayClick);
    return state;
}

bool CalendarInteractionFreeState::CanEnter(const CalendarData& data) const
{
    const bool isToday = data.GetSelectedDate() == _time->Now().Date();
    return (isToday && data.MonthInfo.IsLevelNotPlayed(data.SelectedDay)) ||
           data.MonthInfo.IsLevelAvailable(data.SelectedDay);
}

void CalendarInteractionFreeState::Enter(const CalendarData& data, bool animated)
{
    CalendarInteractionState::Enter(data, animated);
    ShowPlayDate(GetNode(), *_texts, SelectedDate());
}

void CalendarInteractionFreeState::OnPlayClick()
{
    _analytics->TrackClickRuvuvovodCollectScreen(DailyLevelOpenState::Free);
    _dailyLevel->InitializeLevel(
        SelectedDate(), DailyLevelOpenState::Free, RuvuvovodOpenPlace::MonthlyCollectionsScreen);
}

CalendarInteractionState& CalendarInteractionVideoState::Build(Node& parent, const Place& place)
{
    RewardVideoButton& button = AddVideoButton(
        parent, place, "", RewardedPlacements::DailyLevel, DialogNotificationScreen::MonthItemsScreen,
        {.Name = "DayVideo", .Text = Style::ComboTitle});
    auto& state = button.GetNode().Add<CalendarInteractionVideoState>();
    button.OnButtonClick.Add(&state, [](CalendarInteractionVideoState& self) { self._date = self.SelectedDate(); });
    button.OnComplete.Add(&state, &CalendarInteractionVideoState::OnVideoComplete);
    return state;
}

bool CalendarInteractionVideoState::CanEnter(const CalendarData& data) const
{
    return data.MonthInfo.IsLevelNotPlayed(data.SelectedDay);
}

void CalendarInteractionVideoState::Enter(const CalendarData& data, bool animated)
{
    CalendarInteractionState::Enter(data, animated);
    ShowPlayDate(GetNode(), *_texts, SelectedDate());
}

// If the reward comes late, the day is unlocked, but a player who has moved on to another page stays there.
void CalendarInteractionVideoState::OnVideoComplete()
{
    const bool isVisible = GetNode().IsActiveInTree();
    _dailyLevel->SetLevelAvailable(_date);
    if (isVisible)
        _dailyLevel->InitializeLevel(_date, DailyLevelOpenState::Video, RuvuvovodOpenPlace::MonthlyCollectionsScreen);
}

CalendarInteractionState& CalendarInteractionCoinsState::Build(
    Node& parent, const Place& place, HideableCoinsCountView& coins)
{
    Button& button = AddButton(
        parent, place, Ocean, "",
        {.Name = "DayCoins", .Picture = "icons/coin", .PictureSize = 72, .Text = Style::ComboTitle});
    button.Find<ButtonAudioController>()->SetSound(std::nullopt);
    auto& state = button.GetNode().Add<CalendarInteractionCoinsState>();
    state._coins = coins;
    button.OnClick.Add(&state, [](CalendarInteractionCoinsState& self) { self.OnPlayClick(); });
    return state;
}

void CalendarInteractionCoinsState::Construct()
{
    _config->SubscribeAndApply(this, &CalendarInteractionCoinsState::OnConfig);
}

bool CalendarInteractionCoinsState::CanEnter(const CalendarData& data) const
{
    return data.MonthInfo.IsLevelPlayed(data.SelectedDay);
}

void CalendarInteractionCoinsState::OnConfig()
{
    _levelPrice = _config->GetConfigData().LevelPrice;
    Find<ButtonLook>()->SetText({"Ruvuvovod.ReplayFor", _levelPrice});
}

Task<> CalendarInteractionCoinsState::OnPlayClick()
{
    const std::string source = "replay_daily_level";
    const DateTime date = SelectedDate();
    if (!_player->TryChangeCoinsCount(
            -_levelPrice, BiAnalyticsHelper::BuildOutcomeParameters(source, CurrencySourceType::DailyLevel)))
    {
        _dialogs->ShowDialog<StoreDialogController>().OpenedFrom(GameType::None, source, "");
        _sounds->PlaySound(AudioName::ButtonCommon);
        co_return;
    }
    _dailyLevel->SetLevelAvailable(date);
    _analytics->TrackClickRuvuvovodCollectScreen(DailyLevelOpenState::Coins);

    _sounds->PlaySound(AudioName::ButtonAquarium);
    _input->Lock(*this);
    co_await _coins->Show(1).Wait();
    co_await _coins->PlayCounterAnimation(-_levelPrice, 0.5f).Wait();
    const auto unlock = [](CalendarInteractionCoinsState& self) { self._input->Unlock(self); };
    _dailyLevel->InitializeLevel(
        date, DailyLevelOpenState::Coins, RuvuvovodOpenPlace::MonthlyCollectionsScreen, {this, unlock});
}

CalendarInteractionState& CalendarInteractionTextState::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("DayDone", place);
    auto& state = node.Add<CalendarInteractionTextState>();
    AddImage(node, Place::Fill(), "panels/plain", Colors::Foam);
    state._completion = AddLabel(node, Place::TopRow(56, 12, 24, 24), Style::OfferTitle);
    state._information = AddLabel(node, Place::BottomRow(80, 6, 24, 24), Style::HeaderLine);
    return state;
}

bool CalendarInteractionTextState::CanEnter(const CalendarData& data) const
{
    return data.MonthInfo.IsLevelCompleted(data.SelectedDay) || data.MonthInfo.IsAllLevelsComplete(data.SelectedMonth);
}

void CalendarInteractionTextState::Enter(const CalendarData& data, bool animated)
{
    const bool hasAllFinds = _collections->IsAllCollectionsCollected();
    if (data.MonthInfo.IsAllLevelsComplete(data.SelectedMonth))
    {
        SetText(*_completion, hasAllFinds ? MonthLevelsCompleteKey : MonthCollectionCompleteKey);
        SetText(*_information, hasAllFinds ? CompleteOtherMonthsWithRewardsKey : CompleteOtherMonthsWithCollectionKey);
    }
    else
    {
        SetText(*_completion, LevelCompleteKey);
        SetText(*_information, hasAllFinds ? CompleteOtherLevelsWithRewardsKey : CompleteOtherLevelsWithCollectionKey);
    }
    CalendarInteractionState::Enter(data, animated);
}
