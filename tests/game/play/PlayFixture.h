#pragma once

#include "app/composition/Composition.h"
#include "app/journeys/JourneyDesktop.h"
#include "app/MainStage.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/resources/ResourceFolder.h"
#include "game/advertising/AdsPlayerSettings.h"
#include "game/analytics/RecordedReports.h"
#include "game/play/board/WordsListController.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/screens/router/GameRouterController.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

#include <gtest/gtest.h>

// A word as it comes from the wheel. Its letters fly until Land is called.
struct TypedWord : Object, IWordController
{
    explicit TypedWord(std::string word) : Word(std::move(word)) {}

    std::string GetWord() const override { return Word; }
    Vec2 GetSpawnEffectsAnchor() const override { return {}; }
    void ReleaseCharacters(SelectWordResult result) override { Released = result; }
    void AcceptWord(WordController& row, Callback<> onComplete) override
    {
        Row = row;
        OnComplete = std::move(onComplete);
    }
    void Land()
    {
        for (const auto& letter : Row->Characters())
        {
            letter->PlayShowCharacterAnimation(LetterState::Found, false);
            std::exchange(OnComplete, {})();
        }
    }

    std::string Word;
    Ref<WordController> Row;
    Callback<> OnComplete;
    SelectWordResult Released = SelectWordResult::None;
};

// The main scene of the game, with a folder for the player's data.
class PlayFixture : public testing::Test
{
protected:
    PlayFixture()
    {
        ExceptionLog::Clear();
        Start();
    }
    ~PlayFixture() override { EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>()); }

    void Start()
    {
        Web = std::make_unique<ScriptedHttpClient>();
        Game = std::make_unique<App>(AppWorld{
            .Clock = std::make_unique<ManualClock>(), .DataFolder = Folder.Path(), .Resources = ResourceFolder()});
        Container& services = Game->Services();
        services.BindInstance(Hardware);
        services.BindInstance<EmbeddedCloudTransport, CloudTransport>(Cloud);
        services.BindInstance<ScriptedHttpClient, HttpClient>(*Web);
        services.Bind<RecordedReports>().Eager();
        Desktop.BeforeStart(*Game);
        InstallWorld(services);
        InstallRooms(services);
        InstallConfiguration(services);
        InstallPlayerData(services);
        InstallTexts(services);
        services.Start();
        // A new player would not begin on the main menu.
        services.Get<PlayerSettings>().ApplicationOpensCount += 1;
        // No tutorial points at the shop.
        services.Get<ShopGiftPlayerSettings>().IsFreeGiftShopDialogTutorialShown = true;
        // No tutorial points at a helper.
        for (const char* helper : {"SeaHorse", "Crab", "Jellyfish"})
            services.Get<PlayerSettings>().IsGameElementTutorialShown(helper) = true;
        services.Get<AdsPlayerSettings>().IsRewardedHintUsed = true;
        Game->Show("Main", &BuildMainStage);
        Run(0.1);
        // No gift waits on the main menu.
        services.Get<PlayerSettings>().IsWelcomeGiftCollected = true;
        services.Get<CalendarRewardPlayerSettings>().IsCollectToday = true;
    }

    // Kills the process at once, and starts it again on the game screen.
    void Restart()
    {
        Game.reset();
        Start();
        OpenLevel();
    }

    void OpenLevel()
    {
        Get<GameRouterController>().SwitchView(
            RouterElementType::GameLevel, {&Levels(), &GameLevelController::StartMainGame});
        // Runs until the first tutorial.
        Run(1.5f);
    }

    void Run(double seconds)
    {
        for (; seconds > 0; seconds -= 0.02)
            Game->Step(0.02);
    }

    SelectWordResult Select(const std::string& text)
    {
        TypedWord word(text);
        const SelectWordResult result = Get<GameplayController>().OnWordSelected(word, false);
        if (word.Row)
            word.Land();
        Run(0.1);
        return result;
    }

    template <class T>
    T& Get()
    {
        return Game->CurrentStage()->Services.Get<T>();
    }
    GameLevelController& Levels() { return Get<GameLevelController>(); }
    const std::vector<std::string>& Words() { return Levels().Level()->Words; }
    PlayerSettings& Player() { return Get<PlayerSettings>(); }

    TemporaryFolder Folder;
    Device Hardware;
    JourneyDesktop Desktop;
    EmbeddedCloudTransport Cloud;
    std::unique_ptr<ScriptedHttpClient> Web;
    std::unique_ptr<App> Game;
};
