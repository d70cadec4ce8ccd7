#pragma once

#include "base/files/TemporaryFolder.h"
#include "base/log/ExceptionLog.h"
#include "base/random/Random.h"
#include "engine/frame/MachineClock.h"
#include "engine/resources/ResourceFolder.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"
#include "game/levels/selection/ILevelSelectService.h"
#include "kit/config/RemoteValues.h"
#include "kit/player/PlayerSettings.h"
#include "services/cloud/CloudClientParts.h"

#include <gtest/gtest.h>
#include <map>

// Remote values without a cloud.
struct TestValues : RemoteValues
{
    TestValues(RCConsts& consts, CloudRemoteConfiguration& cloud) : RemoteValues(consts, cloud) {}
};

struct ChosenLevel : ILevelSelectService, ILevelPostProcessService
{
    std::string ResolveNextLevel() override { return Id; }
    std::vector<std::string> ProcessWords(
        const std::string&, const std::vector<std::string>& words, bool& isEnabled) override
    {
        isEnabled = !Processed.empty();
        return isEnabled ? Processed : words;
    }

    std::string Id;
    // When this is empty, the words stay as they are.
    std::vector<std::string> Processed;
};

// The services that provide levels, with a data folder of their own.
class LevelsFixture : public testing::Test
{
protected:
    LevelsFixture() { ExceptionLog::Clear(); }
    ~LevelsFixture() override { ExceptionLog::Clear(); }

    // Adds documents like those that come with the game, in English and German.
    void AddLevels(const std::string& kind, const std::string& meta, const std::map<std::string, std::string>& levels)
    {
        for (const std::string locale : {"en", "de"})
        {
            const std::string folder = "Levels4/" + kind + "/" + locale + "/";
            Texts.Set(folder + "meta", R"({"ver":3,"data":[)" + meta + "]}");
            Texts.Set(folder + "words_list", R"({"ver":1,"data":["art","rat","tar","star"]})");
            for (const auto& [id, words] : levels)
                Texts.Set(folder + id, R"({"ver":1,"data":[)" + words + "]}");
        }
    }

    // Adds the date of the levels that come with the game.
    static TextResources& WithDates(TextResources& texts)
    {
        for (const char* kind : {"Common", "Crossword"})
            texts.Set("Levels4/" + std::string(kind) + "/actual_url_id", "2025-01-01");
        return texts;
    }

    TemporaryFolder Folder;
    Files PlayerFiles{Folder.Path()};
    TextResources Texts;
    ManualClock MachineClock;
    Clocks Time{MachineClock};
    Preferences Saves;
    PacksConfig Packs;
    AppAnalytics Analytics;
    PlayerSettings Player{Saves, Packs, Analytics};
    LevelsPlayerSettings Levels{Saves};
    DailyLevelPlayerSettings Daily{Saves};
    DepthSecretsPlayerSettings Dive{Saves};
    CommonLevelsDatabase Common{WithDates(Texts), PlayerFiles, Time, Levels, Player};
    CrosswordLevelsDatabase Crosswords{Texts, PlayerFiles, Time, Levels, Dive};
    TextResources Packed{ResourceFolder() / "documents.pack"};
    ServerHosts Hosts;
    RCConsts Consts{Packed, Hosts};
    EmbeddedCloudTransport Transport;
    CloudClientParts Client{Transport, Time};
    TestValues Config{Consts, Client.Configuration};
    Random Chance{1};
    ChosenLevel Chosen;
};
