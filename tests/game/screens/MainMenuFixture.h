#pragma once

#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "engine/app/App.h"
#include "engine/resources/ResourceFolder.h"
#include "game/app/Configuration.h"
#include "game/app/LevelServices.h"
#include "game/app/Neighbours.h"
#include "game/app/PlayerServices.h"
#include "game/config/RemoteConfigService.h"
#include "game/dialogs/DialogAnimator.h"
#include "game/dialogs/DialogsManager.h"
#include "game/player/PlayerSettings.h"
#include "game/screens/menu/MainMenuScreen.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/screens/router/GameRouterController.h"
#include "game/sound/Sounds.h"
#include "game/texts/Texts.h"
#include "services/cloud/LocalRemoteConfiguration.h"
#include "services/consent/LocalConsent.h"
#include "services/web/ScriptedHttpClient.h"

#include <gtest/gtest.h>

// The main menu of a running game, with an empty screen for the levels.
class MainMenuFixture : public testing::Test
{
protected:
    MainMenuFixture()
    {
        ExceptionLog::Clear();
        Hardware.Version = "5.25";
    }

    void Start(Vec2 size = {1080, 1920})
    {
        Game = std::make_unique<App>(
            AppWorld{std::make_unique<ManualClock>(), Folder.Path(), ResourceFolder(), size, 0, 1});
        Container& services = Game->Services();
        services.BindInstance(Hardware);
        services.BindInstance(Cloud);
        services.BindInstance<ScriptedHttpClient, HttpClient>(Web);
        services.Bind<LocalCloudBackend, ICloudBackend>();
        services.Bind<LocalRemoteConfiguration, IRemoteConfiguration>();
        services.Bind<LocalConsentForm, IConsentForm>();
        services.Bind<LocalNotificationPermission, INotificationPermission>();
        InstallPlayerData(services);
        InstallConfiguration(services);
        InstallNeighbours(services);
        InstallTexts(services);
        services.Start();
        Game->Show("Main", [](Stage& stage) { Build(stage); });
        Run(0.02);
    }

    static void Build(Stage& stage)
    {
        Container& scene = stage.Services;
        InstallPlayerServices(scene);
        InstallSounds(scene);
        InstallLevels(scene);
        scene.Bind<RouterViewConfig>();
        scene.Bind<DialogAnimatorConfig>();
        scene.Bind<GameRouterController>();
        Node& root = stage.Nodes.Root();
        scene.BindInstance(root.AddNode("DialogsPool").Add<DialogsPool>());
        scene.BindInstance(DialogsManager::Build(root));
        RouterView::AddTo(root.AddNode("GameLevel"), RouterElementType::GameLevel);
        InstallMainMenu(scene, root);
    }

    void Run(double seconds)
    {
        for (double time = 0; time < seconds; time += 1. / 60)
            Game->Step(1. / 60);
    }

    template <class T>
    T& Get()
    {
        return Game->CurrentStage()->Services.Get<T>();
    }

    TemporaryFolder Folder;
    Device Hardware;
    CloudServer Cloud;
    ScriptedHttpClient Web;
    std::unique_ptr<App> Game;
};
