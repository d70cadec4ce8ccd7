#include "game/events/SimulatedPlayer.h"

#include "engine/app/App.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/contest/FakeContestEventController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventGenerators.h"
#include "game/events/trading/CustomEventViewConfigs.h"
#include "game/progress/QuestsEvents.h"
#include "game/quests/dialog/QuestDialogPanelView.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

#include <gtest/gtest.h>

SimulatedPlayer::SimulatedPlayer(
    const std::string& zone, DateTime installed, DateTime firstVisit, uint32_t seed, bool joins)
    : _random(seed),
      _joins(joins)
{
    AddGeneralJourneyFunctions(_functions, {});
    _world.AddJourneyFunctions(_functions);
    SetProcessTimeZone(zone);
    // Switches off everything else that would give this player something.
    _world.Transport().Publish("soft_launch_config", R"({"version":"9.0.0","config":{"mechanics":{"CustomEvent":true,
        "KnowledgeEvent":true,"Roulette":true,"CalendarOld":false,"CalendarNew":false,"RewardRoad":false,
        "Crossword":false,"Leaderboard":false,"Teams":false,"DailyBonus":false,"RewardedHintTutorial":false,
        "RvCellHint":false,"ActivitiesBlock":true,"ShopGift":false,"Tournament":false}}})");
    _player.Start({.Seed = seed, .Date = installed.Ticks()});
    _player.Run(4);
    Get<PlayerSettings>().TotalLevelId = 60;
    Get<PlayerSettings>().IsWelcomeGiftCollected = true;
    for (const char* element : {"SeaHorse", "Crab", "Jellyfish", "Roulette"})
        Get<PlayerSettings>().IsGameElementUnLock(element) = true;
    Get<QuestsPlayerSettings>().IsDialogTutorialShown = true;
    _player.Quit();
    _player.SetDate(firstVisit.Ticks());
    _player.Restart();
    AwaitMenu();
    Call("dismiss");
    _first = _last = OwnedGoods();
}

Json SimulatedPlayer::Call(const std::string& function, std::vector<Json> arguments)
{
    return _functions.All().at(function)(_player.Services(), arguments);
}

void SimulatedPlayer::RunUntil(const std::function<bool()>& isDone, const std::string& what)
{
    for (int frames = 0; !isDone(); ++frames)
    {
        if (frames == 60 * JourneyPlayer::FramesPerSecond)
            throw InvalidState("waited in vain for " + what + " behind " + Call("dialogs").Write());
        RunLongFrame();
    }
}

void SimulatedPlayer::RunLongFrame()
{
    _player.Game().Step(0.25);
    _player.RunFrame();
}

void SimulatedPlayer::AwaitMenu()
{
    RunUntil(
        [this]
        {
            const auto* machine = _player.Services().TryGet<EventMachineController>();
            return machine && machine->IsInitialized() && _player.FindAll("Splash").empty();
        },
        "the menu");
    Get<EventMachineController>().EventChanged.Add([this](const EventMachineEvent& event) { CountStart(event); });
}

void SimulatedPlayer::CountStart(const EventMachineEvent& event)
{
    if (event.EventState != EventMachineEventState::Started)
        return;
    ++Starts[EnumName(event.EventMachineMechanicType)];
    ++_runs[event.EventMechanicType];
    EXPECT_TRUE(_startedWeeks.emplace(event.EventMechanicType, CurrentWeek()).second || HasClockGoneBack)
        << "twice in a week";
    if (event.EventMechanicType == EventMechanicType::FakeContest)
        _rivalsAtEnd.reset();
}

int64_t SimulatedPlayer::CurrentWeek() const
{
    const DateTime today = Get<MyDtTime>().Now().Date();
    return today.AddDays(-((int(today.DayOfWeek()) + 6) % 7)).Ticks();
}

void SimulatedPlayer::VisitAt(DateTime date, bool wasClosed)
{
    SCOPED_TRACE(FormatValue(date, "yyyy-MM-dd HH:mm"));
    wasClosed ? _player.Kill() : _player.SetPaused(true);
    _player.SetDate(date.Ticks());
    wasClosed ? _player.Restart() : _player.SetPaused(false);
    if (wasClosed)
        AwaitMenu();
    _player.RunFrame();
    _player.RunFrame();
    CloseDialogs();
    TakeEventPrizes();
    CheckEvents();
    CheckPrizes();
}

void SimulatedPlayer::PlayLevels(int count)
{
    SCOPED_TRACE(FormatValue(Get<MyDtTime>().Now(), "yyyy-MM-dd HH:mm"));
    for (int level = 0; level < count; ++level)
    {
        BeginLevel();
        FinishLevel();
    }
    Get<EventMachineController>().UpdateEvents(EventMachineEventMechanicType::Promotion);
    Get<MenuEventButtons>().UpdateButtons();
    _player.RunFrame();
    TakeEventPrizes();
    TakeQuestRewards();
    CheckEvents();
    CheckPrizes();
}

void SimulatedPlayer::TravelTo(const std::string& zone)
{
    SetProcessTimeZone(zone);
    // Travelling west sets the local time back, so a race may not be over any more.
    _rivalsAtEnd.reset();
}

void SimulatedPlayer::BeginLevel()
{
    const auto running = Get<EventMachineController>().UpdateEvents(EventMachineEventMechanicType::Event);
    // The event of the day may only be missing while another one is still running.
    const auto hasCome = [this](EventMechanicType type) { return _startedWeeks.contains({type, CurrentWeek()}); };
    const DayOfWeek day = Get<MyDtTime>().Now().DayOfWeek();
    if (running.empty() && (day == DayOfWeek::Monday || day == DayOfWeek::Tuesday))
        EXPECT_TRUE(hasCome(EventMechanicType::KnowledgeEvent) || hasCome(EventMechanicType::CustomEvent));
    if (running.empty() && (day == DayOfWeek::Friday || day == DayOfWeek::Saturday))
        EXPECT_TRUE(hasCome(EventMechanicType::FakeContest));

    if (auto& marathon = Get<MarathonEventController>(); _joins && marathon.HasEvent() && !marathon.IsExpired())
        marathon.Accept();
    if (auto& trading = Get<CustomEventEventController>(); trading.HasEvent() && !trading.IsExpired())
        _joins ? trading.Join() : void(trading.Settings().IsSuspended = true);
}

void SimulatedPlayer::FinishLevel()
{
    auto& marathon = Get<MarathonEventController>();
    marathon.AddScore(_random.Range(12, 21));
    // The final screen shows its result.
    if (marathon.HasEvent() && marathon.IsExpired())
        marathon.OnFinalDialogShown();
    Get<FakeContestEventController>().CollectBouy(Get<FakeContestEventController>().Config().EventBuoyCount);
    if (auto& trading = Get<CustomEventEventController>(); trading.IsActive() && trading.IsAccepted())
    {
        for (const CustomEventTier tier : Get<ICustomEventBoardItemsGeneratorService>().GenerateItems(4))
            trading.Inventory().AddItem(tier, 1);
        trading.UpdateTrades();
    }
    auto& quests = Get<QuestsEvents>();
    quests.OnLevelComplete({.WithMistake = _random.NextBool()});
    for (Event<>* trigger : {&quests.OnHintUsed, &quests.OnDailyBonusUsed, &quests.OnRewardVideoShown})
        if (_random.Range(0, 15) == 0)
            (*trigger)();
}

void SimulatedPlayer::Open(const std::string& button)
{
    RunUntil([&] { return _player.TryTap(button); }, button);
}

void SimulatedPlayer::CollectChests()
{
    int quietFrames = 0;
    RunUntil(
        [&]
        {
            const bool hasChest = !Get<RewardChestMechanicController>().GetNode().Children().empty();
            if (hasChest)
                _player.TryTap("RewardScreen/CollectButton");
            _player.TryTap("Explanation");
            const BaseDialogController* dialog = Get<DialogsManager>().LastDialog();
            const bool isBusy = hasChest || Get<InputController>().IsLocked() || (dialog && !dialog->IsCancelable());
            quietFrames = isBusy ? 0 : quietFrames + 1;
            return quietFrames > 5;
        },
        "the end of the chests");
}

void SimulatedPlayer::CloseDialogs()
{
    RunUntil(
        [this]
        {
            CollectChests();
            const BaseDialogController* dialog = Get<DialogsManager>().LastDialog();
            if (dialog)
                Call("back");
            return !dialog;
        },
        "the end of the dialogs");
}

void SimulatedPlayer::TakeEventPrizes()
{
    // The regatta's dialog also comes by itself.
    auto& contest = Get<FakeContestEventController>();
    const auto hasSomethingToShow = [this](BaseScheduleEventController& event, bool hasReward)
    { return _joins && event.HasEvent() && (hasReward || (event.IsExpired() && !event.IsFinalDialogShown())); };
    // The very first opening only shows an explanation.
    for (int opening = 0; hasSomethingToShow(contest, contest.HasAnyReward()); ++opening)
    {
        ASSERT_LT(opening, 2);
        Open("ContestButton");
        CloseDialogs();
    }
    const auto& chests = contest.Config().SecondaryRewardConfig;
    for (const auto& [prize, chest] :
         {std::pair{ContestPrize::FirstChest, chests.At(GetBonusType::RewardedVideo)},
          {ContestPrize::SecondChest, chests.At(GetBonusType::InApp)},
          {ContestPrize::Main, contest.Config().WinRewardConfig}})
        if (contest.IsDelivered(prize))
            ExpectPrize(PrizeId(contest.Type(), int(prize)), chest);

    if (auto& marathon = Get<MarathonEventController>(); marathon.HasReward() && hasSomethingToShow(marathon, true))
    {
        for (int index = 0; const MarathonStepModel& step : marathon.ElementsModel())
            if (++index; step.Points <= marathon.CurrentScore())
                ExpectPrize(PrizeId(marathon.Type(), index), step.Reward, step.Count, step.Count);
        Open("MarathonButton");
        CloseDialogs();
    }

    if (auto& trading = Get<CustomEventEventController>(); hasSomethingToShow(trading, trading.HasReward()))
    {
        Open("TradeButton");
        for (CollectChests(); trading.HasReward(); CollectChests())
        {
            const auto offers = trading.TradesRepository().TradeOffers();
            Open("AcceptButton");
            for (const SharedTradeOffer& offer : offers)
                if (offer->Status() == CustomEventTradeOfferStatus::Accepted)
                    ExpectPrize(
                        PrizeId(trading.Type(), offer->RecipeIndex),
                        trading.Config().TradeConfig.GetChestConfigs().At(
                            CustomEventChestsViewConfig::GetChestTypeFromRecipeIndex(offer->RecipeIndex)));
        }
        CloseDialogs();
    }
}

void SimulatedPlayer::TakeQuestRewards()
{
    if (!_joins || Get<QuestsManager>().CountWaitingRewards() == 0)
        return;
    auto& settings = Get<QuestsPlayerSettings>();
    Open("QuestsButton");
    CollectChests();
    for (const QuestType type : {QuestType::Daily, QuestType::Additional})
        for (const auto& quest : Get<QuestsManager>().GetShownQuests(type))
        {
            if (settings.GetState(quest->QuestId) != QuestStateType::GetReward)
                continue;
            for (const auto& [kind, amount] : quest->RewardOf(settings.GetCurrentStep(quest->QuestId)))
                ExpectPrize(Format("quest {0}", ++_questRewards), kind, amount, amount);
            // Clicked directly, because the row may be outside the window.
            _player.Find(quest->QuestId).Find<QuestDialogPanelView>()->OnTakeRewardClicked();
            const std::string week = QuestsPlayerSettings::WeeklyQuestId;
            if (settings.GetState(week) != QuestStateType::GetReward)
                continue;
            const int step = settings.GetCurrentStep(week);
            ExpectPrize(
                Format("week {0} {1}", _player.Saved().GetString("_t_w_quests"), std::min(step, 1)),
                Get<QuestsRemoteConfig>().GetConfigData().WeeklyQuestConfig.RewardConfig.At(
                    step == 0 ? GetBonusType::RewardedVideo : GetBonusType::InApp));
            RunUntil([&] { return settings.GetState(week) != QuestStateType::GetReward; }, "the chest of the week");
            CollectChests();
        }
    CloseDialogs();
}
