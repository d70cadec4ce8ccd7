#pragma once

#include "cloud/CloudTime.h"
#include "game/account/documents/FirestoreDocument.h"
#include "game/account/save/TutorialsSnapshot.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/profile/ProfileSnapshot.h"
#include "game/progress/PlayerProgressSnapshot.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "kit/player/GeneralSettingsSnapshot.h"

// How the levels of a language were selected. Unused: no document contains it.
struct LevelGenerations
{
    int RandomSeed = 0;
    int Count = 0;

    void Fields(Archive& a)
    {
        a("RandomSeed", RandomSeed);
        a("Count", Count);
    }
};

// The whole game of an account, at "users/<id>". A section that the stored document lacks stays absent, so that a
// restore leaves that part of the game alone.
struct FirestoreGameStateDocument : FirestoreDocument<FirestoreGameStateDocument>
{
    static constexpr const char* ForceLoadFieldName = "!ForceLoad";
    static constexpr const char* NoAdsFieldName = "GeneralSettings.NoAds";

    CloudTime SaveTime;
    // Set by somebody who helps a player: the next load restores this document, even if the device has more progress.
    bool ForceLoad = false;
    // How the reports name the device that has saved.
    std::string DeviceID;
    std::string AppsflyerId;
    // The id of each device's last save that led to this game, newest last. An id begins with the time of the save.
    OrderedMap<std::string, std::string> Saves;

    std::optional<ProfileSnapshot> Profile;
    std::optional<TeamSnapshot> Team;
    std::optional<GeneralSettingsSnapshot> GeneralSettings;
    std::optional<InventorySnapshot> Inventory;
    std::optional<AquariumsSnapshot> Aquariums;
    std::optional<CollectionSnapshot> Collection;
    std::optional<DailyLevelSnapshot> DailyLevel;
    std::optional<CalendarSnapshot> Calendar;
    std::optional<PlayerProgressSnapshot> PlayerProgress;
    std::optional<QuestsSnapshot> Quests;
    std::optional<AnalyticsSettingsSnapshot> AnalyticsSettings;
    std::optional<DepthSecretsStateSnapshot> DepthSecrets;
    std::optional<TournamentSnapshot> Tournamnet;
    std::optional<TutorialsSnapshot> Tutorials;
    std::optional<PurchasesSnapshot> Purchases;

    void Fields(Archive& a)
    {
        a("!SaveTime", SaveTime);
        a(ForceLoadFieldName, ForceLoad);
        a("!DeviceID", DeviceID);
        a("!AppsflyerId", AppsflyerId);
        a("!Saves", Saves);
        a("Profile", Profile);
        a("Team", Team);
        a("GeneralSettings", GeneralSettings);
        a("Inventory", Inventory);
        a("Aquariums", Aquariums);
        a("Collection", Collection);
        a("DailyLevel", DailyLevel);
        a("Calendar", Calendar);
        a("PlayerProgress", PlayerProgress);
        a("Quests", Quests);
        a("AnalyticsSettings", AnalyticsSettings);
        a("DepthSecrets", DepthSecrets);
        a("Tournamnet", Tournamnet);
        a("Tutorials", Tutorials);
        a("Purchases", Purchases);
    }

    int64_t GetScore() const { return GeneralSettings ? GeneralSettings->GetScore() : 0; }
    void CopyFrom(const FirestoreGameStateDocument& source) { *this = source; }
    void OnDataLoad(const FirestoreGameStateDocument& source) override { CopyFrom(source); }
};
