#pragma once

#include "app/composition/Composition.h"
#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "base/random/Random.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/resources/ResourceFolder.h"
#include "FrameFixture.h"
#include "game/analytics/RecordedReports.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"
#include "services/web/ScriptedHttpClient.h"

#include <memory>

// A player's device with the packaged documents, a cloud and the web. Start and Restart run the configuration.
class ConfigurationFixture : public FrameFixture
{
protected:
    // Some tests use broken documents, which are logged.
    ~ConfigurationFixture() override { ExceptionLog::Clear(); }

    void Install()
    {
        Services = std::make_unique<Container>("Test");
        Services->BindInstance(Time);
        Services->BindInstance(Queues);
        Services->BindInstance(Texts);
        Services->BindInstance(PlayerFiles);
        Services->BindInstance(Saved);
        Services->BindInstance(Packs);
        Services->BindInstance(Hardware);
        Services->BindInstance(Dice);
        Services->BindInstance<ScriptedHttpClient, HttpClient>(Web);
        Services->BindInstance<EmbeddedCloudTransport, CloudTransport>(Cloud);
        Services->Bind<AppLifeCycleController>();
        Services->Bind<GlobalEventManager>();
        Services->Bind<RecordedReports>().Eager();
        InstallWorld(*Services);
        Services->Bind<PlayerSettings>();
        Services->Bind<DailyLevelPlayerSettings>();
        Services->Bind<TournamentPlayerSettings>();
        Services->Bind<MyDtTime>();
        InstallConfiguration(*Services);
        InstallRooms(*Services);
        InstallTexts(*Services);
    }

    // With the built-in values only; the cloud answers after ConnectCloud.
    void Start()
    {
        Install();
        Services->Start();
    }

    void ConnectCloud()
    {
        Get<FirebaseProvider>().CheckAndFixDependencies();
        Steps(20);
    }

    void Steps(int count)
    {
        while (count-- > 0)
            Step();
    }

    template <class T>
    T& Get()
    {
        return Services->Get<T>();
    }

    TemporaryFolder Folder;
    Files PlayerFiles{Folder.Path()};
    TextResources Texts{ResourceFolder() / "documents.pack"};
    Preferences Saved;
    PacksConfig Packs;
    Device Hardware;
    Random Dice{1};
    ScriptedHttpClient Web;
    EmbeddedCloudTransport Cloud;
    std::unique_ptr<Container> Services;
};
