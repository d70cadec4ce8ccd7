#include "app/journeys/JourneyWorld.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "game/connection/CheckInternetConnectionComponent.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/contest/FakeContestButtons.h"
#include "game/events/contest/FakeContestEventController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/schedule/EventMachineRemoteConfig.h"
#include "game/events/trading/CurrentCustomEventSelector.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventGenerators.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

#include <gtest/gtest.h>

// The game with its built-in documents, in the main menu on a Friday.
class EventsInTheGame : public testing::Test
{
protected:
    EventsInTheGame()
    {
        AddGeneralJourneyFunctions(_functions, {});
        _world.AddJourneyFunctions(_functions);
        SetProcessTimeZone("UTC");
        _player.Start({.Date = DateTime(2026, 3, 6, 10).Ticks()});
        _player.Run(4);
        Get<PlayerSettings>().TotalLevelId = 60;
        _player.Restart();
        _player.Run(4);
        Call("dismiss");
    }

    template <class T>
    T& Get()
    {
        return _player.Services().Get<T>();
    }
    Json Call(const std::string& function, std::vector<Json> arguments = {})
    {
        return _functions.All().at(function)(_player.Services(), arguments);
    }
    bool IsSeen(const std::string& name) { return !_player.FindAll(name).empty(); }
    void BeginRegatta()
    {
        Get<EventMachineController>().UpdateEvents(EventMachineEventMechanicType::Event);
        Get<MenuEventButtons>().UpdateButtons();
    }

    JourneyWorld _world;
    JourneyFunctions _functions;
    JourneyPlayer _player{_world};
};

TEST_F(EventsInTheGame, TheBuiltInDocumentsFitTogether)
{
    for (const char* complaint : {"is dropped", "[CustomEvent]"})
        EXPECT_EQ(Call("logged", {complaint}).AsInt(), 0) << complaint;
}

TEST_F(EventsInTheGame, AButtonThatNeedsAConnectionDoesNotOpenTheRegattaWithout)
{
    Get<MenuEventButtons>()
        .FindButton<FakeContestMainScreenButtonView>()
        ->GetNode()
        .Add<CheckInternetConnectionComponent>();
    BeginRegatta();
    for (const bool isOnline : {false, true})
    {
        Call("online", {isOnline});
        _player.Run(2);
        _player.Tap("ContestButton");
        _player.Run(1);
        EXPECT_EQ(IsSeen("FakeContestDialogController"), isOnline);
        EXPECT_EQ(IsSeen("CheckInternetConnectionDialogController"), !isOnline);
        Call("dismiss");
    }
}

TEST_F(EventsInTheGame, AnArrowShowsThatThePlaceHasChanged)
{
    BeginRegatta();
    _player.SetDate(DateTime(2026, 3, 7, 10).Ticks());
    _player.Restart();
    _player.Run(4);
    Call("dismiss");
    _player.Run(2);
    EXPECT_EQ(Call("text", {"ContestButton/Place"}).AsText(), "5");

    Get<FakeContestEventController>().CollectBouy(100);
    bool hasArrow = false;
    for (int frame = 0; frame < 2 * JourneyPlayer::FramesPerSecond; ++frame)
    {
        _player.RunFrame();
        hasArrow |= _player.Find("ContestButton/PlaceArrow").Children().front()->IsActive();
    }
    EXPECT_TRUE(hasArrow);
    EXPECT_EQ(Call("text", {"ContestButton/Place"}).AsText(), "1");
}

TEST_F(EventsInTheGame, AnEventStartsAgainWhenTheClockIsSetBackToBeforeItsStart)
{
    BeginRegatta();
    _player.SetPaused(true);
    _player.SetDate(DateTime(2026, 3, 3, 10).Ticks());
    _player.SetPaused(false);
    _player.RunFrame();
    const auto& regatta = Get<FakeContestEventController>();
    EXPECT_TRUE(regatta.HasEvent());
    EXPECT_NEAR(regatta.RestTime().TotalHours(), 54, 0.1);
}

TEST_F(EventsInTheGame, RecipesGrowAndTheRarestKeepsakeComesForCertain)
{
    const CustomEventTradeConfig& config = Get<CustomEventRemoteConfig>().GetConfigData().TradeConfig;
    TierCounts next = config.GetInitialTradeValues();
    for (int index = 0; index < 40; ++index)
    {
        const SharedTradeOffer offer = Get<ICustomEventTradeGenerationService>().GenerateTradeOffer();
        const std::vector<CustomEventTier> tiers = offer->RecipeParts.Keys();
        ASSERT_TRUE(tiers.size() == 1 || (tiers.size() == 2 && tiers[0] < tiers[1]));
        EXPECT_LE(int(tiers.back()), offer->RecipeIndex);
        for (const auto& [tier, count] : offer->RecipeParts)
            EXPECT_EQ(count, std::exchange(next[tier], next[tier] + config.GetTradeSteps().At(tier)));
    }

    int row = 0, longest = 0;
    for (int level = 0; level < 200; ++level)
        for (const CustomEventTier tier : Get<ICustomEventBoardItemsGeneratorService>().GenerateItems(3))
            longest = std::max(longest, row = tier == CustomEventTier::Tier4 ? 0 : row + 1);
    EXPECT_EQ(longest, 20);
}

TEST_F(EventsInTheGame, ASeasonFromADocumentKeepsItsLookWhileItRuns)
{
    const auto publish = [&](const std::string& version, const std::string& season)
    {
        _world.Transport().Publish(
            "custom_event_view_config", R"({"version":")" + version + R"(","config":{"event_key":")" + season +
                                            R"(","event_name":{"en":")" + season +
                                            R"("},"event_elements":{"tier_2":"winter/item-2"}}})");
        _player.Run(0.5);
    };
    auto& document = Get<CustomEventViewRemoteConfig>();
    CustomEventViewProviderRemote look(document, Get<CustomEventPlayerSettings>(), Get<LocalizationUtils>());
    publish("9.0.0", "Winter");
    Get<CustomEventPlayerSettings>().IsActive = true;
    publish("9.1.0", "Halloween");

    EXPECT_EQ(look.GetEventName(), "Winter");
    EXPECT_EQ(look.GetTierSprite(CustomEventTier::Tier2), "events/winter/item-2");
    EXPECT_EQ(CurrentCustomEventSelectorRemoteConfig(document).SelectCurrentEvent(), CustomEventType::Halloween);
}

TEST_F(EventsInTheGame, OnlyACompletedOfferIsAcceptedAndOnlyOnce)
{
    auto& trading = Get<CustomEventEventController>();
    trading.TradesRepository().GenerateInitialTrades();
    const SharedTradeOffer offer = trading.TradesRepository().TradeOffers().front();
    EXPECT_FALSE(trading.AcceptTrade(offer));

    trading.Inventory().AddItem(CustomEventTier::Tier1, 12);
    trading.TradesRepository().UpdateTradesAvailability();
    EXPECT_TRUE(trading.AcceptTrade(offer));
    EXPECT_FALSE(trading.AcceptTrade(offer));
    EXPECT_EQ(trading.Inventory().GetTierItemsCount(CustomEventTier::Tier1), 7);
}
